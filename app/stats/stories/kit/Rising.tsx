import type { ViewProps } from 'react-native'
import { useWindow } from '../../../ui/theme/useWindow'
import { doEntryAnimation } from './doEntryAnimation'
import { Moving } from './Moving'

type Props = ViewProps & { delay?: number }

/** A block of a slide. It rises to its place from below the story. */
export function Rising({ delay, ...props }: Props) {
  const { height } = useWindow()
  return <Moving {...props} motion={doEntryAnimation({ y: height }, delay)} />
}
