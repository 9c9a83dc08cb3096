import { StyleSheet, View } from 'react-native'
import { shallowEqual, useSelector } from 'react-redux'
import type { Id, MediumStats } from '../../../core/api'
import { colors } from '../../../core/colors'
import { shortenLargeNumber } from '../../../core/texts/numbers'
import { useTranslation } from '../../../core/texts/translation'
import { connectMediaStats } from '../../../media/cards/connectMediaStats'
import type { AppState } from '../../../state'
import { isMediumDeleted } from '../../../state/media/deletedMedia'
import { getMediaById } from '../../../state/media/media'
import type { MediaRecord } from '../../../state/media/mediaRecord'
import { Icon } from '../../../ui/Icon'
import { Picture } from '../../../ui/Picture'
import { centered } from '../../../ui/theme/centered'
import { units } from '../../../ui/theme/units'
import { Rising } from '../kit/Rising'
import { slideStyles } from '../kit/slideStyles'
import { Text } from '../kit/Text'
import type { MonthlyStatsProps } from './connectMonthlyStats'
import { Glow } from './Glow'
import { SlideTexts } from './SlideTexts'

/** The user's most popular media. */
export function MonthlyStatsTopMedia({ monthlyStats }: Pick<MonthlyStatsProps, 'monthlyStats'>) {
  const t = useTranslation()
  const isThere = (state: AppState) => (id: Id) =>
    getMediaById(state, id) !== undefined && !isMediumDeleted(state, id)
  const media = useSelector(
    (state: AppState) => monthlyStats?.top_media?.filter(isThere(state)),
    shallowEqual,
  )
  return (
    <View style={slideStyles.wrap}>
      <Glow color={colors.jellyfish} other={colors.papaya} />
      <View style={styles.content}>
        <SlideTexts
          title={t('monthlystats.topmedia.title')}
          subtitle={t('monthlystats.topmedia.subtitle')}
          delay={50}
        />
        <View style={styles.rows}>
          {media?.map((id, index) => (
            <Rising key={id} delay={100 + 50 * index} style={styles.row}>
              <TopMediaRow id={id} position={index + 1} />
            </Rising>
          ))}
        </View>
      </View>
    </View>
  )
}

type RowProps = {
  mediaItem?: MediaRecord
  stats?: Readonly<Partial<MediumStats>>
  position: number
}

const TopMediaRow = connectMediaStats(({ mediaItem, stats, position }: RowProps) => {
  const t = useTranslation()
  const { color, image, video } = mediaItem ?? {}
  const picture = (video ? video.thumbnail : image)?.medium
  const shorten = (count?: number) => (count === undefined ? '' : shortenLargeNumber(count))
  return (
    <>
      <View style={[styles.preview, { backgroundColor: color }]}>
        {picture && <Picture uri={picture} />}
        {video && <Icon name="video" size={24} color={colors.white} />}
      </View>
      <View style={styles.facts}>
        <Text style={slideStyles.headline}>#{position}</Text>
        <Text style={slideStyles.info}>
          {t('monthlystats.topmedia.views', { count: shorten(stats?.views) })}
        </Text>
        <Text style={slideStyles.info}>
          {t('monthlystats.topmedia.downloads', { count: shorten(stats?.downloads) })}
        </Text>
      </View>
    </>
  )
})

const { spacing } = units

const styles = StyleSheet.create({
  content: { position: 'absolute', top: '20%', width: '100%', maxWidth: 430, zIndex: 1 },
  rows: { marginTop: 4 * spacing, marginHorizontal: 2 * spacing, gap: 2 * spacing },
  row: { flexDirection: 'row' },
  preview: {
    ...centered,
    width: 110,
    height: 110,
    borderRadius: units.borderRadius,
    overflow: 'hidden',
  },
  facts: { alignItems: 'flex-start', justifyContent: 'center', marginLeft: 2 * spacing },
})
