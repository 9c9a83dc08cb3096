import type { ReactElement, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { Id } from '../../core/api'
import type { LongListProps } from '../../media/grid/LongList.types'
import type { Paging } from '../../state/loadStatus'

export type PostRowsProps = Paging &
  Pick<LongListProps<Id>, 'onScroll' | 'onScrollBeginDrag' | 'setScrollRef'> & {
    ids: readonly Id[]
    /** Stays the same function as long as it draws the same. */
    drawPost: (id: Id, index: number) => ReactElement
    header?: ReactNode
    /** Shown when all has come, and there is nothing. */
    empty?: ReactNode
    style?: StyleProp<ViewStyle>
    isRefreshing: boolean
    /** Someone pulls at the top of the list. */
    onRefresh: () => void
    /** Someone scrolls, and doesn't only touch the list. */
    onMove: () => void
    /** Told which posts have been in view for a moment, whenever these are others. */
    onView: (ids: readonly Id[]) => void
    /** Told which post has the middle of the view. */
    onFocus: (ids: readonly Id[]) => void
  }
