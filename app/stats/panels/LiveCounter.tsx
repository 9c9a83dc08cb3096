import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useIsInSight } from '../../core/navigation/focus'
import { formatNumber } from '../../core/texts/numbers'
import { useTranslation } from '../../core/texts/translation'
import { connect } from '../../state/connect'
import { getUserStatsById } from '../../state/stats/userStats'
import { IconButton } from '../../ui/buttons/IconButton'
import { TextButton } from '../../ui/buttons/TextButton'
import { PromptModal } from '../../ui/modals/PromptModal'
import { PromptText } from '../../ui/modals/PromptText'
import { Pulse } from '../../ui/Pulse'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { getRunningTotal, type LiveFigures } from './runningTotal'

type Props = {
  views?: LiveFigures
  /** Its tab shows. */
  isActive: boolean
}

/** The number of views of someone's media, counting up live. */
export function LiveCounter({ views, isActive }: Props) {
  const t = useTranslation()
  const isInSight = useIsInSight()
  const [isExplained, setIsExplained] = useState(false)

  // An answer with the same total is stale: starting from it again would make the number jump back.
  const [basis, setBasis] = useState(() => toBasis(views))
  if (views?.total !== basis?.total) setBasis(toBasis(views))
  if (!basis) return null
  return (
    <Counting views={basis} isRunning={isActive && isInSight}>
      <View style={styles.row}>
        <Text style={styles.title}>{t('stats.live_views.title')}</Text>
        <IconButton
          name="info"
          label={t('stats.live_views.info_title')}
          size="tiny"
          color={colors.textTertiary}
          onPress={() => setIsExplained(true)}
        />
      </View>
      <LiveCounterInfoPrompt isOpen={isExplained} onClose={() => setIsExplained(false)} />
    </Counting>
  )
}

/** If the device's clock is slow, `last_update` would lie in the future. */
const toBasis = (views?: LiveFigures) =>
  views && {
    ...views,
    last_update: views.last_update && Math.min(views.last_update, Date.now() / 1000),
  }

type CountingProps = { views: LiveFigures; isRunning: boolean; children: ReactNode }

/** A component of its own, so that each new view re-renders nothing else. Without any views it shows nothing. */
function Counting({ views, isRunning, children }: CountingProps) {
  const [count, setCount] = useState(() => getRunningTotal(views, Date.now()).count)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const tick = () => {
      const { count, wait } = getRunningTotal(views, Date.now())
      setCount(count)
      if (isRunning && views.per_second > 0) timer = setTimeout(tick, wait)
    }
    tick()
    return () => clearTimeout(timer)
  }, [views, isRunning])

  const { width, fontScale } = useWindowDimensions()
  const room = width - 2 * units.controlsPaddingHoriz - DOT - units.spacing
  if (count === 0) return null
  const text = formatNumber(count)
  // The width depends on the number of digits only, so that the dot stands still while they change.
  const share = (count < 1_000_000 ? 0.55 : 0.5) * fontScale
  const fontSize = Math.min(font.headlineH1.fontSize, room / (text.length * share))
  return (
    <View style={styles.counter}>
      {children}
      <View style={styles.row}>
        {/* Out of sight, the animation would only cost the screen in front its frames. */}
        {isRunning ? <Pulse style={styles.dot} /> : <View style={styles.dot} />}
        <Text
          numberOfLines={1}
          style={[styles.number, { fontSize, width: Math.ceil(text.length * share * fontSize) }]}
        >
          {text}
        </Text>
      </View>
    </View>
  )
}

type PromptProps = { isOpen: boolean; onClose: () => void }

/** What the number means. */
export function LiveCounterInfoPrompt({ isOpen, onClose }: PromptProps) {
  const t = useTranslation()
  return (
    <PromptModal coverScreen isOpen={isOpen} onClose={onClose}>
      <PromptText
        title={t('stats.live_views.info_title')}
        text={t('stats.live_views.info_content')}
      />
      <TextButton label={t('stats.live_views.info_dismiss')} onPress={onClose} />
    </PromptModal>
  )
}

const DOT = 12

const styles = StyleSheet.create({
  counter: { alignItems: 'center', paddingHorizontal: units.controlsPaddingHoriz },
  row: { flexDirection: 'row', alignItems: 'center', gap: units.spacing },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: colors.red },
  title: { ...font.bodyL, color: colors.textTertiary },
  number: { ...font.headlineH1, color: colors.titleBlack },
})

export default connect((state, { id }: { id: Id }) => ({
  views: getUserStatsById(state, id)?.liveviews,
}))(LiveCounter)
