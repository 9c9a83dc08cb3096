import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../../../core/colors'
import { formatNumber } from '../../../core/texts/numbers'
import { useTranslation } from '../../../core/texts/translation'
import type { AppState } from '../../../state'
import { getItems } from '../../../state/lists/listView'
import { useConfetti } from '../../../ui/confetti/useConfetti'
import { FittedText } from '../../../ui/FittedText'
import { LowPriority } from '../../../ui/LowPriority'
import { gradient } from '../../../ui/theme/gradient'
import {
  bodyLineHeightMultiplier,
  font,
  headlineLineHeightMultipliers,
} from '../../../ui/theme/typography'
import { units } from '../../../ui/theme/units'
import { Limelight } from '../art/Limelight'
import { useStoryFrame } from '../frame'
import { RandomRow } from '../kit/RandomRow'
import { Rising } from '../kit/Rising'
import { slideStyles } from '../kit/slideStyles'
import { Text } from '../kit/Text'
import { formatMilestoneValue } from './formatMilestoneValue'

/** Celebrates the number of views that the contributor's work has reached. */
export function MilestoneCelebration({ value }: { value: number }) {
  const t = useTranslation()
  const height = 0.4 * useStoryFrame().height
  return (
    <Celebration
      number={formatMilestoneValue(value, t)}
      numberSize={111}
      subtitle={t('milestones.milestone.subtitle')}
      card={{ width: 0.77 * height, height }}
    />
  )
}

/** Celebrates the contributor's first views. */
export function TimeToValueCelebration() {
  const t = useTranslation()
  const views = useSelector((state: AppState) => state.me.attributes.image_views_all_time)
  if (!views) return null
  return (
    <Celebration
      number={formatNumber(views)}
      numberSize={70}
      subtitle={t('milestones.timetovalue.subtitle')}
      card={{ width: 268, height: 345 }}
    />
  )
}

type Props = {
  number: string
  numberSize: number
  subtitle: string
  card: { width: number; height: number }
}

function Celebration({ number, numberSize, subtitle, card }: Props) {
  const t = useTranslation()
  const myMedia = useSelector((state: AppState) => getItems(state, 'myMedia'))
  const size = {
    fontSize: numberSize,
    lineHeight: numberSize * headlineLineHeightMultipliers.H1,
  }
  return (
    <View style={slideStyles.wrap}>
      <Limelight />
      <Burst />
      <Rising style={styles.above}>
        <FittedText
          allowFontScaling={false}
          accessibilityRole="header"
          style={[styles.number, size]}
        >
          {number}
        </FittedText>
      </Rising>
      <Rising delay={200} style={[styles.above, styles.unit]}>
        <Text style={styles.unitText}>{t('milestones.views')}</Text>
      </Rising>
      <View style={[styles.media, { height: card.height + 8 }]}>
        {myMedia.length > 0 && (
          <LowPriority>
            <RandomRow ids={myMedia} itemWidth={card.width} itemHeight={card.height} delay={500} />
          </LowPriority>
        )}
        <View style={styles.shade} />
      </View>
      <View style={slideStyles.contentOuter}>
        <Rising delay={400} style={slideStyles.contentWrap}>
          <Text style={[slideStyles.content, slideStyles.onPictures, styles.subtitle]}>
            {subtitle}
          </Text>
        </Rising>
      </View>
    </View>
  )
}

/** A component of its own, so that the page doesn't re-render when the confetti begins and ends. */
function Burst() {
  const { width, height } = useStoryFrame()
  const [confetti, animate] = useConfetti({ width, height })
  const start = useRef(animate)
  useEffect(() => start.current(), [])
  return confetti
}

const styles = StyleSheet.create({
  above: { ...slideStyles.contentWrap, width: '100%', zIndex: 1 },
  number: { ...font.headlineH1, color: colors.white, textAlign: 'center' },
  unit: { marginBottom: 2 * units.spacing },
  unitText: { ...font.headlineH2, color: colors.white, textTransform: 'uppercase' },
  media: { width: '100%', overflow: 'hidden' },
  shade: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: '70%',
    zIndex: 1,
    ...gradient('linear-gradient(to bottom, rgba(0,0,0,0), rgba(0,0,0,0.6) 45%, rgba(0,0,0,1))'),
  },
  subtitle: { fontSize: 24, lineHeight: 24 * bodyLineHeightMultiplier, color: colors.white },
})
