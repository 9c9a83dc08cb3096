import type { ViewProps } from 'react-native'
import { MovingView } from './MovingView'
import { type SharedNumber, useInterpolated } from './sharedNumber'

type Props = ViewProps & {
  /** How much is cut off at the foot of the view, in points. */
  cut: SharedNumber
  /** The most that is ever cut. */
  maxCut: number
  /** The content moves up with the foot of the view, so that all of it is seen, instead of keeping its place. */
  isScrolling?: boolean
}

/**
 * A view whose visible height follows a number, without a new layout: the clipping view moves up, and its content moves
 * down by the same distance.
 */
export function ClippedView({ cut, maxCut, isScrolling, style, children, ...props }: Props) {
  const up = useInterpolated(cut, [0, maxCut], [0, -maxCut])
  return (
    <MovingView {...props} isSteady translateY={up} style={[style, { overflow: 'hidden' }]}>
      <MovingView isSteady translateY={isScrolling ? undefined : cut}>
        {children}
      </MovingView>
    </MovingView>
  )
}
