import { StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { Id } from '../core/api'
import { useTranslation } from '../core/translation'
import type { AppState } from '../state'
import { getMediaById } from '../state/media'
import { getMediaDataById } from '../state/mediaData'
import { Picture } from '../ui/Picture'
import { colors } from '../ui/theme/colors'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import { getFacts } from './facts'
import { InfoItem } from './InfoItem'
import { getGoogleStaticMapUrl } from './staticMap'

const MAP_HEIGHT = 200

/** Everything that is known of how and where a medium was made. */
export function MediaDetails({ id }: { id: Id }) {
  const t = useTranslation()
  const { width } = useWindow()
  const media = useSelector((state: AppState) => getMediaById(state, id))
  const details = useSelector((state: AppState) => getMediaDataById(state, id))
  if (!media) return null
  const map = getGoogleStaticMapUrl({
    ...details,
    zoom: 6,
    width: Math.min(width, 640),
    height: MAP_HEIGHT,
    hidePin: true,
  })
  return (
    <View style={styles.panel}>
      <Text accessibilityRole="header" style={styles.heading}>
        {t('media.more_info')}
      </Text>
      {media.title ? <Text style={styles.title}>{media.title}</Text> : null}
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
    </View>
  )
}

const { spacing, modalPaddingHorizontal } = units

const styles = StyleSheet.create({
  panel: { gap: 2 * spacing, paddingTop: 4 * spacing },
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
