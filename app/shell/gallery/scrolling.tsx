/*
 * Shows two headers that react to a scrolling list. In the first, `createCollapser` supplies the
 * scroll handler and the values that move and fade the bar. In the second, the handler from
 * `useTabScrolls` is given to the list, the shared offset determines how much of the header is
 * cut, and dragging the header scrolls the list, which closes the circle. Both lie absolutely over
 * the list and use the same rows and height.
 */
import { useRef, useState } from 'react'
import { type FlatList, type FlatListProps, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { ClippedView } from '../../ui/scrolling/ClippedView'
import { type CollapserProps, createCollapser } from '../../ui/scrolling/createCollapser'
import { MovingView } from '../../ui/scrolling/MovingView'
import { makeSharedNumber, useInterpolated } from '../../ui/scrolling/sharedNumber'
import { useTabScrolls } from '../../ui/scrolling/useTabScrolls'
import { DragHandle } from '../../ui/sliding/DragHandle'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { AnimatedList } from '../components'
import type { Group } from './group'

/**
 * The header's height, the list's top padding and the collapser's distance all come from this
 * number. If they differed, the first row would start under the header or leave a gap.
 */
const height = units.size.homeBanner
const list: Pick<FlatListProps<string>, 'data' | 'keyExtractor' | 'renderItem' | 'tabIndex'> = {
  data: Array.from({ length: 200 }, (_, i) => `Row ${i + 1}`),
  // The row texts run from “Row 1” to “Row 200” without duplicates, so they can serve as keys.
  keyExtractor: (row) => row,
  // The rows have nothing to focus, so the list takes the focus itself: then the keyboard can scroll it.
  tabIndex: 0,
  renderItem: ({ item }) => <Text style={styles.row}>{item}</Text>,
}

const Collapsing = createCollapser<object>(
  ({ collapserTranslate, collapserOpacity, onScroll }: CollapserProps) => (
    <View style={styles.view}>
      <AnimatedList {...list} contentContainerStyle={styles.content} onScroll={onScroll} />
      <MovingView
        translateY={collapserTranslate}
        opacity={collapserOpacity}
        style={[styles.top, styles.head]}
      >
        <Text style={font.bodyM}>Makes room for the list</Text>
      </MovingView>
    </View>
  ),
  height,
)

/** A header that shrinks to half its height while the list scrolls. Dragging the header scrolls the list. */
function Shrinking() {
  const rows = useRef<FlatList<string>>(null)
  // The list's offset when the drag began. A ref fits because changing it needs no new render.
  const begin = useRef(0)
  // Created in an initialiser, so the shared numbers keep their identity between renders and the
  // scroll handler and the header go on using the same ones.
  const [scroll] = useState(() => ({ active: makeSharedNumber(0), offset: makeSharedNumber(0) }))
  const [onScroll] = useTabScrolls(1, scroll)

  const handleBegin = () => {
    begin.current = scroll.offset.get()
  }
  // The distance counts from the start of the drag and is subtracted, so the rows follow the
  // finger: from offset 200, a move of 50 gives 150 and a move of -50 gives 250. Without
  // `animated: false` each move would start an animation and the list would lag behind.
  const handleMove = (distance: number) =>
    rows.current?.scrollToOffset({ offset: begin.current - distance, animated: false })
  // Both ranges of the interpolation are equal, so one point of scrolling cuts one point of the
  // header, up to half its height.
  return (
    <View style={styles.view}>
      <AnimatedList
        {...list}
        ref={rows}
        contentContainerStyle={styles.content}
        onScroll={onScroll}
      />
      <ClippedView
        cut={useInterpolated(scroll.offset, [0, height / 2], [0, height / 2])}
        maxCut={height / 2}
        style={styles.top}
      >
        <DragHandle onBegin={handleBegin} onMove={handleMove} onEnd={() => {}} style={styles.head}>
          <Text style={font.bodyM}>Can be dragged</Text>
        </DragHandle>
      </ClippedView>
    </View>
  )
}

export const scrolling: readonly Group[] = [
  { name: 'A bar that makes room', Group: Collapsing },
  { name: 'A header that shrinks', Group: Shrinking },
]

const styles = StyleSheet.create({
  view: { height: 320, overflow: 'hidden', backgroundColor: colors.white },
  content: { paddingTop: height },
  row: { ...font.bodyM, padding: units.spacing },
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
  head: { ...centered, height, backgroundColor: colors.sunshineLight },
})
