import type { ViewProps } from 'react-native'
import { useStoryFrame } from '../frame'
import { doEntryAnimation } from './doEntryAnimation'
import { Moving } from './Moving'

type Props = ViewProps & { delay?: number }

/** A block of a slide. It rises to its place from below the story. */
export function Rising({ delay, ...props }: Props) {
  const { height } = useStoryFrame()
  return <Moving {...props} motion={doEntryAnimation({ y: height }, delay)} />
}
