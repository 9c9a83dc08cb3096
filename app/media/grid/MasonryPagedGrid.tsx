import { type ComponentType, useCallback, useMemo, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { LoadState } from '../../ui/loading/LoadState'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { BrandedAd } from './BrandedAd'
import { BRANDED_AD_CONTENT } from './brandedContent'
import { connectGrid } from './connectGrid'
import { GridFoot, type PagedProps } from './GridFrame'
import { LongList } from './LongList'
import { getMasonryHeight } from './MasonryItem'
import MasonryMedia, { type MasonryMediaProps } from './MasonryMedia'
import type { SizedItem } from './packing'

type Props = PagedProps & {
  /** Media, and advertisements among them. */
  items: readonly Id[]
  /** The number of columns in portrait. In landscape there are twice as many. */
  columns?: number
  GridElement?: ComponentType<MasonryMediaProps>
  itemSpacing?: number
  /** Called instead of opening the medium. The index counts advertisements, too. */
  bindItemPress?: (index: number, id: Id) => void
  /** Black ground, and light texts where there are no media. */
  darkMode?: boolean
  /** The style of the box around the grid, such as its position or another background. */
  wrapStyle?: StyleProp<ViewStyle>
  /** Holds the medium that someone has scrolled to. An owner that outlives the grid leads back there by it. */
  held?: { current?: Id }
  sizedItems: readonly SizedItem[] | null
  parentWidth: number
  isLandscape: boolean
}

const { gap, tablet } = units.defaultGrid
const ads = new Map(Object.entries(BRANDED_AD_CONTENT).map(([id, ad]) => [id, { ...ad, id }]))
const getKey = ({ id }: SizedItem) => id

/** A masonry: media in columns, each in its own shape. Header and footer go from edge to edge. */
function MediaMasonryGrid({
  items,
  columns: portraitColumns = 2,
  GridElement = MasonryMedia,
  itemSpacing,
  bindItemPress,
  sizedItems,
  parentWidth: windowWidth,
  isLandscape,
  header,
  footer,
  empty,
  status,
  onRetry,
  onTrigger,
  reason,
  darkMode = false,
  style,
  wrapStyle,
  held: keptPlace,
  ...list
}: Props) {
  const ownPlace = useRef<Id>(undefined)
  const held = keptPlace ?? ownPlace
  const [parentWidth, setParentWidth] = useState(windowWidth)
  const { isTablet } = useWindow()
  const space = itemSpacing ?? (isTablet || isLandscape ? tablet.gap : gap)
  const columns = isLandscape ? 2 * portraitColumns : portraitColumns
  const tileWidth = (parentWidth - space * (columns + 1)) / columns

  const entries = useMemo(() => {
    const sizes = new Map(sizedItems?.map((item) => [item.id, item]))
    return items.flatMap((id) => sizes.get(id) ?? ads.get(id) ?? [])
  }, [items, sizedItems])
  const getHeight = useCallback(
    (item: SizedItem) => getMasonryHeight(item, tileWidth) + space,
    [tileWidth, space],
  )
  const drawTile = useCallback(
    ({ id }: SizedItem, index: number) =>
      ads.has(id) ? (
        <BrandedAd id={id} tileWidth={tileWidth} />
      ) : (
        <GridElement
          id={id}
          tileWidth={tileWidth}
          onPress={bindItemPress && (() => bindItemPress(index, id))}
        />
      ),
    [GridElement, tileWidth, bindItemPress],
  )

  const isEmpty = entries.length === 0
  const paging = { status, onRetry, onTrigger, reason, darkMode }
  const wrap = StyleSheet.flatten([styles.wrap, darkMode && styles.dark, wrapStyle])
  const edge = { marginLeft: -space }
  // The list is drawn even without media, so that its header keeps its state when the first ones have loaded.
  return (
    <View style={wrap}>
      <LongList
        {...list}
        entries={entries}
        columns={columns}
        getKey={getKey}
        getHeight={getHeight}
        drawEntry={drawTile}
        header={<View style={edge}>{header}</View>}
        footer={
          <View style={edge}>
            {isEmpty ? (
              <LoadState {...paging} empty={empty} />
            ) : (
              <GridFoot {...paging} footer={footer} />
            )}
          </View>
        }
        style={[
          styles.content,
          { paddingLeft: space, backgroundColor: wrap.backgroundColor },
          style,
        ]}
        onWidth={setParentWidth}
        onEndReached={isEmpty ? undefined : onTrigger}
        isHeld={({ id }) => id === held.current}
        onHold={(item) => {
          held.current = item?.id
        }}
      />
    </View>
  )
}

export const MasonryPagedGrid = connectGrid(MediaMasonryGrid)

const styles = StyleSheet.create({
  wrap: { flex: 1, backgroundColor: colors.white },
  dark: { backgroundColor: colors.neutralBlack },
  content: { minHeight: '100%' },
})
