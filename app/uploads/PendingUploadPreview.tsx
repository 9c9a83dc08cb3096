import { FlatList, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import type { SharedFile } from '../core/actions'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { Strip } from '../ui/scrolling/Strip'
import { centered } from '../ui/theme/centered'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import UploadItem, { type Source } from './UploadItem'

type Props = {
  /** Uploads under way. */
  data?: readonly Id[]
  /** What another app shared; it is shown in place of the uploads. */
  pendingData?: readonly SharedFile[]
  selectedItem?: Id
  setSelectedItem?: (id: Id) => void
  vertical?: boolean
  /** How many placeholders are shown while there are no files yet. */
  placeholderCount?: number
  /** How many files are shown. The others are only counted. -1 shows all. */
  previewLimit?: number
  previewStyle?: StyleProp<ViewStyle>
  showError?: boolean
  showProgress?: boolean
  containerStyles?: StyleProp<ViewStyle>
}

type Tile = { key: string; id?: Id; source?: Source; approved?: boolean }

/** A strip of files that are being uploaded, or will be after a confirmation. */
export function PendingUploadPreview({
  data = [],
  pendingData = [],
  selectedItem,
  setSelectedItem,
  vertical = false,
  placeholderCount = 0,
  previewLimit = 4,
  previewStyle,
  showError = false,
  showProgress = false,
  containerStyles,
}: Props) {
  const tiles: Tile[] = pendingData.length
    ? pendingData.map(toTile)
    : data.map((id) => ({ key: id, id }))
  const shown = previewLimit < 0 ? tiles : tiles.slice(0, previewLimit)
  const hidden = tiles.length - shown.length
  const placeholders = Array.from({ length: placeholderCount }, (_, index) => ({
    key: `placeholder_${index}`,
  }))
  if (!tiles.length && !placeholderCount) return null

  const drawTile = ({ id, source, approved }: Tile) => {
    const isSelected = id !== undefined && id === selectedItem
    return (
      <View
        style={[
          styles.tile,
          id !== undefined && styles.framed,
          isSelected && styles.selected,
          vertical && styles.below,
        ]}
      >
        <UploadItem
          id={id}
          source={source}
          approved={approved}
          isSelected={isSelected}
          showError={showError}
          showProgress={showProgress}
          onPress={id !== undefined && setSelectedItem ? () => setSelectedItem(id) : undefined}
          style={previewStyle}
        />
      </View>
    )
  }
  return (
    <View
      accessibilityRole={setSelectedItem && 'tablist'}
      style={[styles.strip, vertical && styles.column, containerStyles]}
    >
      <Strip>
        <FlatList
          horizontal={!vertical}
          // Without buttons in it, the strip itself must take the focus, so that the keyboard can scroll it.
          tabIndex={setSelectedItem ? undefined : 0}
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={false}
          initialNumToRender={3}
          data={tiles.length ? shown : placeholders}
          // The tiles are rendered again when another one is selected.
          extraData={selectedItem}
          renderItem={({ item }) =>
            tiles.length ? drawTile(item) : <View style={[styles.placeholder, previewStyle]} />
          }
          ListFooterComponent={hidden > 0 ? <Hidden count={hidden} /> : null}
        />
      </Strip>
    </View>
  )
}

function toTile(file: SharedFile, index: number): Tile {
  const { url, preview_url, thumbnail, mimeType, approved } = file
  const uri = preview_url || url
  const source = thumbnail
    ? { uri: `data:image/png;base64,${thumbnail}`, isVideo: false }
    : uri && { uri, isVideo: mimeType.startsWith('video/') }
  return { key: `${index}`, source: source || undefined, approved }
}

const Hidden = ({ count }: { count: number }) => (
  <View style={styles.tile}>
    <View style={styles.hidden}>
      <Text style={styles.count}>{`+${count}`}</Text>
    </View>
  </View>
)

const { spacing, borderRadius } = units

const styles = StyleSheet.create({
  strip: { width: '100%', minHeight: 100, marginVertical: spacing },
  column: { height: '100%', marginVertical: 0 },
  tile: { padding: spacing / 2 },
  framed: { borderWidth: 2, borderRadius, borderColor: colors.white },
  selected: { borderColor: colors.green },
  below: { marginBottom: spacing / 2 },
  placeholder: { borderRadius, marginRight: spacing, backgroundColor: colors.neutral400 },
  hidden: {
    ...centered,
    width: 90,
    height: 90,
    borderRadius,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  count: { ...font.headlineH4, color: colors.white },
})
