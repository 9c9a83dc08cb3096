import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { navigate } from '../../core/actions'
import { trackEvent } from '../../core/analytics/track'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { getMediaStatsById } from '../../state/media/mediaStats'
import { TextButton } from '../../ui/buttons/TextButton'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { Tags } from '../tags/Tags'
import { InfoItem } from './InfoItem'
import { SimilarMedia } from './SimilarMedia'

type Props = { id: Id; media: MediaRecord; onShowingInfo: () => void }

/** The licence of a medium, its statistics and tags, and similar media. */
export const MediaInfo = memo(function MediaInfo({ id, media, onShowingInfo }: Props) {
  const t = useTranslation()
  const { isTablet } = useWindow()
  const dispatch = useDispatch()
  const stats = useSelector((state: AppState) => getMediaStatsById(state, id))
  const handleSimilarPress = (similar: Id, position: number) => {
    const property = media.video ? 'video' : 'photo'
    trackEvent({
      category: 'related_resource',
      action: id,
      label: similar,
      property,
      value: position,
    })
    dispatch(navigate('Media', { id: similar }))
  }
  return (
    <>
      <View style={styles.section}>
        <Text accessibilityRole="header" style={styles.title}>
          {t(media.video ? 'media.video_information' : 'media.photo_information')}
        </Text>
        <View style={[styles.facts, isTablet && styles.wideFacts]}>
          <View style={[styles.items, isTablet && styles.wideItems]}>
            <InfoItem title={t('media.license')} data={t('media.license_info')} />
            <InfoItem title={t('common.views')} data={stats?.views} />
            <InfoItem title={t('common.downloads')} data={stats?.downloads} />
          </View>
          <TextButton
            fullWidth={!isTablet}
            size="small"
            variant="outline"
            allowFontScaling={false}
            label={t('media.see_more_info')}
            labelStyle={styles.label}
            style={styles.button}
            onPress={onShowingInfo}
          />
        </View>
      </View>
      <View style={[styles.section, media.tags.length === 0 && styles.untagged]}>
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
      <SimilarMedia
        id={id}
        bindItemPress={handleSimilarPress}
        style={[styles.similar, isTablet && styles.wideSimilar]}
      />
    </>
  )
})

const { spacing, headerSpacing, defaultGrid } = units

const styles = StyleSheet.create({
  section: { gap: 2 * spacing, paddingHorizontal: headerSpacing, paddingTop: 4 * spacing },
  title: { ...font.headlineH5, color: colors.white },
  facts: { gap: 2 * spacing },
  /** Where there is no room, as with large letters, the button gets a row of its own. */
  wideFacts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  wideItems: { gap: 6 * spacing, flexWrap: 'nowrap' },
  items: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing },
  button: { borderColor: colors.neutral900 },
  label: { color: colors.white },
  tags: { paddingHorizontal: headerSpacing },
  /** The same distance as between the tags and what is above them. */
  untagged: { paddingBottom: 1.5 * spacing },
  /** In line with the texts above. */
  similar: {
    minHeight: 0,
    marginHorizontal: headerSpacing - defaultGrid.gap,
    backgroundColor: colors.neutralBlack,
  },
  wideSimilar: { marginHorizontal: headerSpacing - defaultGrid.tablet.gap },
})
