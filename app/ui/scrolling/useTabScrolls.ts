import { useAnimatedScrollHandler } from 'react-native-reanimated'
import type { makeSharedNumber } from './sharedNumber'
import type { Collapser } from './useCollapser'

export type OnScroll = Collapser['onScroll']

type Shared = {
  /** The index of the list that is visible. */
  active: ReturnType<typeof makeSharedNumber>
  /** The scroll offset of that list. */
  offset: ReturnType<typeof makeSharedNumber>
}

/** Returns an `onScroll` for each of `count` lists, so that `offset` follows the visible one. */
export function useTabScrolls(count: number, { active, offset }: Shared): readonly OnScroll[] {
  return Array.from({ length: count }, (_, i) =>
    // biome-ignore lint/correctness/useHookAtTopLevel: a screen never changes the number of its lists.
    useAnimatedScrollHandler({
      onScroll: ({ contentOffset }) => {
        if (active.get() === i) offset.set(Math.max(contentOffset.y, 0))
      },
    }),
  )
}
