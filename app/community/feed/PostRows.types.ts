import type { ReactElement, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { Id } from '../../core/api'
import type { LongListProps } from '../../media/grid/LongList.types'
import type { Paging } from '../../state/loadStatus'

export type PostRowsProps = Paging &
  Pick<LongListProps<Id>, 'onScroll' | 'onScrollBeginDrag' | 'setScrollRef'> & {
    ids: readonly Id[]
    /** Must be memoised: another function re-renders all posts. */
    drawPost: (id: Id, index: number) => ReactElement
    header?: ReactNode
    /** Shown when the list has loaded and is empty. */
    empty?: ReactNode
    style?: StyleProp<ViewStyle>
    isRefreshing: boolean
    /** Called when someone pulls at the top of the list. */
    onRefresh: () => void
    /** Called when someone scrolls the list, not when they only touch it. */
    onMove: () => void
    /** Called with the posts that have been in view for a moment, whenever these change. */
    onView: (ids: readonly Id[]) => void
    /** Called with the posts that fill at least half of the view, or are wholly visible. */
    onFocus: (ids: readonly Id[]) => void
  }
