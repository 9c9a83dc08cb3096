import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { getMediaById } from '../../state/media/media'
import { getMediaDataById } from '../../state/media/mediaData'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { LowPriority } from '../../ui/LowPriority'
import { CloseBar } from '../../ui/modals/CloseBar'
import type { ScrollableContent } from '../../ui/modals/ScrollableModal'
import { Picture } from '../../ui/Picture'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { getFacts } from './facts'
import { InfoItem } from './InfoItem'
import { getGoogleStaticMapUrl } from './staticMap'

const MAP_HEIGHT = 200

type Props = ScrollableContent & { id: Id; onClose: () => void }

/** Everything that is known of how and where a medium was made. */
export function MediaDetails({ id, onClose, gestureRef, setScrollRef, ...scroll }: Props) {
  const t = useTranslation()
  const media = useSelector((state: AppState) => getMediaById(state, id))
  if (!media) return null
  return (
    <ScrollView {...scroll} ref={setScrollRef} contentContainerStyle={styles.panel}>
      <CloseBar
        accessibilityLabel={t('common.close')}
        color={colors.darkGrey}
        style={styles.bar}
        onPress={onClose}
      />
      <Text accessibilityRole="header" style={styles.heading}>
        {t('media.more_info')}
      </Text>
      {media.title ? <Text style={styles.title}>{media.title}</Text> : null}
      {/* The facts are rendered later, so that the sheet begins to open at once. */}
      <LowPriority>
        <Facts id={id} media={media} />
      </LowPriority>
    </ScrollView>
  )
}

function Facts({ id, media }: { id: Id; media: MediaRecord }) {
  const t = useTranslation()
  const { width } = useWindow()
  const details = useSelector((state: AppState) => getMediaDataById(state, id))
  const map = getGoogleStaticMapUrl({
    ...details,
    zoom: 6,
    width: Math.min(width, 640),
    height: MAP_HEIGHT,
    hidePin: true,
  })
  return (
    <>
      <View style={styles.facts}>
        {getFacts(media, details).map(({ title, value }) => (
          <InfoItem key={title} title={t(title)} data={value} style={styles.fact} />
        ))}
      </View>
      {map && (
        <View style={styles.map}>
          <Picture uri={map} label={details?.location} />
        </View>
      )}
    </>
  )
}

const { spacing, modalPaddingHorizontal } = units

const styles = StyleSheet.create({
  panel: { gap: 2 * spacing, paddingBottom: units.size.bottomInset },
  bar: { marginBottom: -1.5 * spacing },
  heading: { ...font.headlineH4, color: colors.white, paddingHorizontal: modalPaddingHorizontal },
  title: { ...font.bodyL, color: colors.white, paddingHorizontal: modalPaddingHorizontal },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 2 * spacing,
    paddingHorizontal: modalPaddingHorizontal,
  },
  fact: { width: '50%', paddingRight: spacing },
  map: { height: MAP_HEIGHT, overflow: 'hidden', backgroundColor: colors.neutral900 },
})
