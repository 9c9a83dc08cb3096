import { type ComponentType, useCallback, useMemo, useState } from 'react'
import { StyleSheet } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { BrandedAd } from './BrandedAd'
import { BRANDED_AD_CONTENT } from './brandedContent'
import { connectGrid } from './connectGrid'
import { GridFoot, GridWithout, type PagedProps } from './GridFrame'
import { GridSheets } from './GridSheets'
import { InViewContext, useInView } from './inView'
import { LongList } from './LongList'
import { getMasonryHeight } from './MasonryItem'
import MasonryMedia, { type MasonryMediaProps } from './MasonryMedia'
import type { SizedItem } from './packing'

type Props = PagedProps & {
  /** Media, and advertisements among them. */
  items: readonly Id[]
  /** On a phone that lies on its side there are twice as many. */
  columns?: number
  GridElement?: ComponentType<MasonryMediaProps>
  itemSpacing?: number
  /** Takes the place of opening the medium. The index counts advertisements too. */
  bindItemPress?: (index: number, id: Id) => void
  sizedItems: readonly SizedItem[] | null
  parentWidth: number
  isLandscape: boolean
}

const { gap, tablet } = units.defaultGrid
const ads = new Map(Object.entries(BRANDED_AD_CONTENT).map(([id, ad]) => [id, { ...ad, id }]))
const getKey = ({ id }: SizedItem) => id

/** Media in columns, each in its own shape. */
function MediaMasonryGrid({
  items,
  columns: portraitColumns = 2,
  GridElement = MasonryMedia,
  itemSpacing,
  bindItemPress,
  sizedItems,
  parentWidth: windowWidth,
  isLandscape,
  style,
  ...props
}: Props) {
  const inView = useInView()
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

  const content = [styles.content, { paddingLeft: space }, style]
  if (entries.length === 0) return <GridWithout {...props} style={content} />
  return (
    <GridSheets>
      <InViewContext value={inView}>
        <LongList
          {...props}
          entries={entries}
          columns={columns}
          getKey={getKey}
          getHeight={getHeight}
          drawEntry={drawTile}
          footer={<GridFoot {...props} />}
          style={content}
          // As far as a browser draws ahead: a page that came later would be made in plain view.
          endDistance={2}
          onWidth={setParentWidth}
          onEndReached={props.onTrigger}
          isHeld={({ id }) => inView.isHeld(id)}
          onHold={(item) => inView.hold(item?.id)}
          onViewChange={(shown) => inView.set(shown.map(getKey))}
        />
      </InViewContext>
    </GridSheets>
  )
}

export const MasonryPagedGrid = connectGrid(MediaMasonryGrid)

const styles = StyleSheet.create({
  content: { minHeight: '100%', backgroundColor: colors.white },
})
