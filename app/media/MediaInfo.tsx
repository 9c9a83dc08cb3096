import { StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { Id } from '../core/api'
import { useTranslation } from '../core/translation'
import { Tags } from '../search/Tags'
import type { AppState } from '../state'
import type { MediaRecord } from '../state/mediaRecord'
import { getMediaStatsById } from '../state/mediaStats'
import { TextButton } from '../ui/buttons/TextButton'
import { colors } from '../ui/theme/colors'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { InfoItem } from './InfoItem'

type Props = { id: Id; media: MediaRecord; onShowingInfo: () => void }

/** What people may do with a medium, how many saw it, and where its subject leads. */
export function MediaInfo({ id, media, onShowingInfo }: Props) {
  const t = useTranslation()
  const stats = useSelector((state: AppState) => getMediaStatsById(state, id))
  return (
    <>
      <View style={styles.section}>
        <Text accessibilityRole="header" style={styles.title}>
          {t(media.video ? 'media.video_information' : 'media.photo_information')}
        </Text>
        <View style={styles.items}>
          <InfoItem title={t('media.license')} data={t('media.license_info')} />
          <InfoItem title={t('common.views')} data={stats?.views} />
          <InfoItem title={t('common.downloads')} data={stats?.downloads} />
        </View>
        <TextButton
          fullWidth
          size="small"
          variant="outline"
          allowFontScaling={false}
          label={t('media.see_more_info')}
          labelStyle={styles.label}
          style={styles.button}
          onPress={onShowingInfo}
        />
      </View>
      <View style={styles.section}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('media.more_like_this')}
        </Text>
      </View>
      <Tags
        tags={media.tags}
        mediaId={id}
        trackingLabel="media"
        vertical={media.video ? 'videos' : 'photos'}
        tagButtonVariant="darkGrey"
        contentStyle={styles.tags}
      />
    </>
  )
}

const { spacing, headerSpacing } = units

const styles = StyleSheet.create({
  section: { gap: 2 * spacing, paddingHorizontal: headerSpacing, paddingTop: 4 * spacing },
  title: { ...font.headlineH5, color: colors.white },
  items: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing },
  button: { borderColor: colors.neutral900 },
  label: { color: colors.white },
  tags: { paddingHorizontal: headerSpacing },
})
