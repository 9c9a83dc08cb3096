import type { ViewProps } from 'react-native'

export type DragHandleProps = Pick<ViewProps, 'style' | 'children' | 'testID'> & {
  /** Called when a finger begins to move up or down. */
  onBegin: () => void
  /** Called with how far the finger has moved since then. Downwards is more than 0. */
  onMove: (distance: number) => void
  /** Called with the velocity of the finger when it was lifted, in points a second. */
  onEnd: (velocity: number) => void
  /** Called when a wheel is turned over the area, with how far it would scroll. Only browsers do. */
  onWheel?: (distance: number) => void
}
