import type { ComponentProps } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { myMediaApproved } from '../../core/actions'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import StatusIcon from '../../media/cards/StatusIcon'
import { getMediaLabel } from '../../media/getMediaLabel'
import { mapForScrollLoad } from '../../state/lists/connectList'
import { connectMedia } from '../../state/media/connectMedia'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { pressKeys } from '../../ui/buttons/pressKeys'
import { CardGrid } from '../../ui/loading/CardGrid'
import { EmptyState } from '../../ui/loading/EmptyState'
import {
  COLUMN_SPACING,
  getPicker,
  NUM_COLUMNS,
  PICKER_WIDTH,
  pickerStyles,
} from '../../ui/theme/pickers'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import PickerThumbnail from './PickerThumbnail'

type Grid = ComponentProps<typeof CardGrid<Id>>

type Props = Omit<Grid, 'columns' | 'renderItem' | 'empty'> & {
  /** In the order in which they were picked. */
  selections: readonly Id[]
  onAdd: (id: Id) => void
  onRemove: (id: Id) => void
}

/** The distance from the edge of the list to that of the tiles. */
export const TILE_INSET = units.spacing + COLUMN_SPACING

/** The user's approved media. A tap picks one, and another tap deselects it. */
function List({ selections, onAdd, onRemove, style, ...list }: Props) {
  const t = useTranslation()
  return (
    <CardGrid
      onEndReachedThreshold={0.6}
      initialNumToRender={18}
      maxToRenderPerBatch={12}
      updateCellsBatchingPeriod={50}
      windowSize={6}
      {...list}
      style={[styles.list, style]}
      columns={NUM_COLUMNS}
      keyExtractor={(id) => id}
      extraData={selections}
      renderItem={(id) => {
        const place = selections.indexOf(id) + 1
        return <Tile id={id} place={place} onPick={place ? onRemove : onAdd} />
      }}
      empty={<EmptyState icon="photo" text={t('posts.attachments.none')} />}
    />
  )
}

export const PickerList = mapForScrollLoad('myMediaApproved', myMediaApproved)(List)

type TileProps = {
  id: Id
  media?: MediaRecord
  /** The number of the medium among the picked ones, from 1 on; 0 if it isn't picked. */
  place: number
  onPick: (id: Id) => void
}

const Tile = connectMedia(({ id, media, place, onPick }: TileProps) => {
  const t = useTranslation()
  const { PREVIEW_SIZE } = useWindow(getPicker)
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={media && getMediaLabel(media, t)}
      aria-checked={place > 0}
      {...pressKeys}
      onPress={() => onPick(id)}
      style={pickerStyles.tile}
    >
      <PickerThumbnail id={id} thumbnailSize={PREVIEW_SIZE} />
      <StatusIcon id={id} showStatus={false} showVideoIcon style={pickerStyles.video} />
      {place > 0 && (
        <View style={pickerStyles.selected}>
          <View style={pickerStyles.place}>
            <Text style={pickerStyles.placeText}>{place}</Text>
          </View>
        </View>
      )}
    </Pressable>
  )
})

const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: PICKER_WIDTH, alignSelf: 'center' },
})
