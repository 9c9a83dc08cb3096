import { StyleSheet, View } from 'react-native'
import type { Id } from '../core/api'
import { mapItems } from '../state/connectList'
import { connectMedia } from '../state/connectMedia'
import type { MediaRecord } from '../state/mediaRecord'
import { Button } from '../ui/buttons/Button'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import { connectGrid } from './connectGrid'
import { MediumPicture } from './MediumPicture'
import { rowGrid, type SizedItem, type Tile } from './packing'

type Props = {
  sizedItems: readonly SizedItem[] | null
  parentWidth: number
  /** Told the place in the list too, from 1. */
  onItemPress: (id: Id, position: number) => void
}

const { defaultGrid, headerSpacing, size } = units

/** Rows of media that have a page around them to scroll: all of them are drawn. */
function SimilarMedia({ sizedItems, parentWidth, onItemPress }: Props) {
  const gap = useWindow().isTablet ? defaultGrid.tablet.gap : defaultGrid.gap
  if (!sizedItems?.length) return null
  const containerWidth = parentWidth - 2 * headerSpacing
  const rows = rowGrid(
    { containerWidth, itemHeight: size.media.small, maxMargin: gap, minMargin: gap },
    sizedItems,
  )
  const places = new Map(sizedItems.map(({ id }, index) => [id, index + 1]))
  return (
    <View style={[styles.rows, { gap }]}>
      {rows.map((row) => (
        <View key={row[0]?.id} style={[styles.row, { gap }]}>
          {row.map((tile) => (
            <SimilarTile
              key={tile.id}
              {...tile}
              onPress={() => onItemPress(tile.id, places.get(tile.id) ?? 0)}
            />
          ))}
        </View>
      ))}
    </View>
  )
}

export default mapItems('similarMedia')(connectGrid(SimilarMedia))

type TileProps = Pick<Tile, 'id' | 'width' | 'height'> & {
  media?: MediaRecord
  isCellularConnection: boolean
  onPress: () => void
}

const SimilarTile = connectMedia(
  ({ id, width, height, media, isCellularConnection, onPress }: TileProps) =>
    media && (
      <Button
        accessibilityLabel={media.title}
        style={[styles.tile, { width, height, backgroundColor: media.color }]}
        onPress={onPress}
      >
        <MediumPicture {...{ id, media, width, height, isCellularConnection }} />
      </Button>
    ),
)

const styles = StyleSheet.create({
  rows: { paddingHorizontal: headerSpacing },
  row: { flexDirection: 'row' },
  tile: { overflow: 'hidden', borderRadius: defaultGrid.borderRadius },
})
