import type { ViewProps } from 'react-native'
import { MovingView } from './MovingView'
import { type SharedNumber, useInterpolated } from './sharedNumber'

type Props = ViewProps & {
  /** How much of its foot is gone. */
  cut: SharedNumber
  /** The most that is ever cut. */
  maxCut: number
}

/**
 * A view whose height follows a number. Nothing is laid out for that: the window moves up, and what it shows moves down
 * in it as far.
 */
export function ClippedView({ cut, maxCut, style, children, ...props }: Props) {
  const up = useInterpolated(cut, [0, maxCut], [0, -maxCut])
  return (
    <MovingView {...props} isSteady translateY={up} style={[style, { overflow: 'hidden' }]}>
      <MovingView isSteady translateY={cut}>
        {children}
      </MovingView>
    </MovingView>
  )
}
