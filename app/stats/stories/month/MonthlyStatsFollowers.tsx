import { StyleSheet, View } from 'react-native'
import type { UserAttributes } from '../../../core/api'
import { colors } from '../../../core/colors'
import { shortenLargeNumber } from '../../../core/texts/numbers'
import { useTranslation } from '../../../core/texts/translation'
import { connectUser } from '../../../state/users/connectUser'
import { centered } from '../../../ui/theme/centered'
import { gradient } from '../../../ui/theme/gradient'
import { doEntryAnimation } from '../kit/doEntryAnimation'
import { Moving } from '../kit/Moving'
import { fadeIn } from '../kit/motion'
import { slideStyles } from '../kit/slideStyles'
import type { MonthlyStatsProps } from './connectMonthlyStats'
import { Glow } from './Glow'
import { grow } from './grow'
import { Portrait } from './Portrait'
import { SlideTexts } from './SlideTexts'

/** How many people follow the user, whose picture stands among theirs. */
export function MonthlyStatsFollowers({
  attrs,
  monthlyStats,
  myFollowers,
}: Pick<MonthlyStatsProps, 'attrs' | 'monthlyStats' | 'myFollowers'>) {
  const t = useTranslation()
  const { all_time, recent } = monthlyStats ?? {}
  const count = recent?.followers ?? 0
  return (
    <View style={slideStyles.wrap}>
      <Moving motion={fadeIn()} aria-hidden style={styles.stage}>
        {sides.map(({ side, from, turns, column }) => (
          <View key={side} style={[styles.column, column]}>
            {turns.map((turn, index) => {
              const place = side === 'left' ? index : index + 3
              return (
                <Moving key={place} motion={doEntryAnimation({ x: from }, 400 + 100 * place)}>
                  <View style={{ transform: [{ rotate: `${turn}deg` }] }}>
                    <FollowerAvatar id={myFollowers[place]} />
                  </View>
                </Moving>
              )
            })}
            <View style={[styles.fade, fade]} />
          </View>
        ))}
        <Moving motion={grow(500)} style={styles.self}>
          <Portrait uri={attrs.avatar?.medium} size={175} radius={15} />
        </Moving>
      </Moving>
      {/* It lies above the dark gradients, whose edges would show in front of it. */}
      <Glow color={colors.alien} />
      <View style={slideStyles.contentOuter}>
        <SlideTexts
          title={t('monthlystats.followers.title', {
            total: shortenLargeNumber(all_time?.followers ?? 0),
          })}
          subtitle={t(`monthlystats.followers.subtitle.${count === 1 ? 'one' : 'many'}`)}
          count={count}
        />
      </View>
    </View>
  )
}

const FollowerAvatar = connectUser(({ user }: { user?: Partial<UserAttributes> }) => (
  <Portrait uri={user?.avatar?.medium} size={110} />
))

const sides = [
  { side: 'left', from: -110, turns: [7, -13, 12], column: { left: -40 } },
  { side: 'right', from: 110, turns: [-6.5, 6.5, -6.5], column: { right: -60 } },
] as const

/** Darkens the first and the last picture of a column. */
const fade = gradient(
  'linear-gradient(to bottom, rgba(0,0,0,1), rgba(0,0,0,0.5), rgba(0,0,0,0), rgba(0,0,0,0.5), rgba(0,0,0,1))',
)

const styles = StyleSheet.create({
  stage: { ...centered, position: 'absolute', top: 140, width: '100%', height: 450 },
  self: { zIndex: 1 },
  column: {
    position: 'absolute',
    top: 0,
    width: 126,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'space-around',
  },
  fade: { position: 'absolute', top: -40, left: -14, width: 154, height: '120%' },
})
