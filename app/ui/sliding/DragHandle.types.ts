import type { ViewProps } from 'react-native'

export type DragHandleProps = Pick<ViewProps, 'style' | 'children' | 'testID'> & {
  /** A finger has begun to move up or down. */
  onBegin: () => void
  /** Tells how far it has come since: downward is more than 0. */
  onMove: (distance: number) => void
  /** Tells how fast it was when it left, in points a second. */
  onEnd: (velocity: number) => void
  /** A wheel was turned over it, to scroll this far. Only browsers have one. */
  onWheel?: (distance: number) => void
}
