import { useEffect, useState } from 'react'
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import type { UserAttributes } from '../core/api'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { Button } from '../ui/buttons/Button'
import { Icon } from '../ui/Icon'
import { centered } from '../ui/theme/centered'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

const { icon } = units.size

type Look = { star: number; count: TextStyle; longCount: TextStyle; right: number }

const smaller = { ...font.bodyS, fontSize: font.bodyS.fontSize * 0.8 }

const looks = {
  small: { star: icon.small, count: font.bodyS, longCount: smaller, right: -4 },
  default: { star: icon.default, count: font.bodyM, longCount: font.bodyS, right: -4 },
  large: { star: icon.large, count: font.headlineH5, longCount: font.bodyS, right: 0 },
} satisfies Record<string, Look>

type Props = {
  badges?: UserAttributes['badges']
  isActiveHero?: boolean
  size?: keyof typeof looks
  /** A press shows since when the person has been a hero. */
  showTooltip?: boolean
  style?: StyleProp<ViewStyle>
}

const TOOLTIP_TIME = 2000

/** A star over the corner of an avatar: how many years its person has been a hero. */
export function UserHeroBadge({
  badges,
  isActiveHero = false,
  size = 'default',
  showTooltip = true,
  style,
}: Props) {
  const t = useTranslation()
  const [isTold, setIsTold] = useState(false)
  useEffect(() => {
    if (!isTold) return
    const timer = setTimeout(() => setIsTold(false), TOOLTIP_TIME)
    return () => clearTimeout(timer)
  }, [isTold])

  const years = (badges ?? []).filter(({ kind }) => kind === 'hero').map(({ year }) => year)
  if (years.length === 0) return null
  const look = looks[size]
  const span = years.length > 1 ? `${years[0]} - ${years.at(-1)}` : years[0]

  const name = `${years.length} × ${t('user.hero_status.title')}: ${span}`

  const place = [styles.star, { right: look.right }, style]
  const star = (
    <>
      <Icon
        name="heroStar"
        size={look.star}
        color={isActiveHero ? colors.alien : colors.neutral700}
      />
      <View style={styles.countWrap}>
        <Text
          allowFontScaling={false}
          style={[years.length > 9 ? look.longCount : look.count, styles.count]}
        >
          {years.length}
        </Text>
      </View>
    </>
  )
  // The badge can't be a button if it lies within the button that opens the person.
  if (!showTooltip) return <View style={place}>{star}</View>
  return (
    <Button accessibilityLabel={name} style={place} onPress={() => setIsTold(!isTold)}>
      {star}
      {isTold && (
        <View style={[styles.tooltip, { left: look.star + 10 }]}>
          <View style={styles.pointer} />
          <Text style={styles.span}>{span}</Text>
        </View>
      )}
    </Button>
  )
}

const styles = StyleSheet.create({
  star: { position: 'absolute', bottom: 4, overflow: 'visible' },
  countWrap: { ...StyleSheet.absoluteFill, ...centered },
  count: { color: colors.neutralWhite },
  tooltip: {
    ...centered,
    position: 'absolute',
    top: -2,
    width: 108,
    paddingVertical: units.spacing,
    borderRadius: units.borderRadiusLarge,
    backgroundColor: colors.tooltipBgDark,
  },
  pointer: {
    position: 'absolute',
    left: -3,
    bottom: 10,
    width: 10,
    height: 10,
    backgroundColor: colors.tooltipBgDark,
    transform: [{ rotate: '45deg' }],
  },
  span: { ...font.bodyS, color: colors.neutralWhite },
})
