import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Paging } from '../../state/loadStatus'
import { LoadFoot } from '../../ui/loading/LoadFoot'
import { LoadState } from '../../ui/loading/LoadState'
import { AnimatedScrollView } from '../../ui/scrolling/AnimatedScrollView'
import { units } from '../../ui/theme/units'
import type { LongListProps } from './LongList.types'

/** What every grid with infinite scrolling takes. */
export type PagedProps = Paging &
  Pick<
    LongListProps<unknown>,
    'header' | 'footer' | 'style' | 'onScroll' | 'onScrollBeginDrag' | 'setScrollRef'
  > & {
    /** Shown when everything has loaded, and the list is empty. */
    empty?: ReactNode
    /** Why it failed, where more is known. */
    reason?: string
  }

type FootProps = ComponentProps<typeof LoadFoot> & Pick<PagedProps, 'footer'>

export const GridFoot = ({ footer, ...paging }: FootProps) => (
  <View style={styles.foot}>
    <LoadFoot {...paging} />
    {footer}
  </View>
)

/** In place of a grid that has no media. */
export const GridWithout = ({
  header,
  style,
  onScroll,
  onScrollBeginDrag,
  setScrollRef,
  footer: _,
  ...state
}: PagedProps) => (
  <AnimatedScrollView
    ref={setScrollRef}
    contentContainerStyle={style}
    onScroll={onScroll}
    onScrollBeginDrag={onScrollBeginDrag}
    scrollEventThrottle={16}
  >
    {header}
    {/* Stands right below a header, because the middle of a high page may be out of sight. */}
    <View style={!header && styles.whole}>
      <LoadState {...state} />
    </View>
  </AnimatedScrollView>
)

const styles = StyleSheet.create({
  foot: { marginTop: units.spacing, marginBottom: 200 },
  whole: { flexGrow: 1 },
})
