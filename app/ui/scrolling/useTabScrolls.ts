import { useAnimatedScrollHandler } from 'react-native-reanimated'
import type { makeSharedNumber } from './sharedNumber'
import type { Collapser } from './useCollapser'

export type OnScroll = Collapser['onScroll']

type Shared = {
  /** The list that counts. */
  active: ReturnType<typeof makeSharedNumber>
  /** Follows that list. */
  offset: ReturnType<typeof makeSharedNumber>
}

/** What each of `count` lists takes as its `onScroll`, so that `offset` follows the one that shows. */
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
