import { useState } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { colors } from '../../core/colors'
import { shortenLargeNumber } from '../../core/texts/numbers'
import { useTranslation } from '../../core/texts/translation'
import { playHaptic } from '../../platform/haptics'
import { Button } from '../../ui/buttons/Button'
import { holdKeys } from '../../ui/buttons/pressKeys'
import { Icon } from '../../ui/Icon'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { Burst } from '../cards/Burst'
import { getReactionLabel, type ReactionVariant } from './variants'

type Props = {
  variant: ReactionVariant
  count?: number
  active?: boolean
  disabled?: boolean
  onPress?: () => void
  onLongPress?: () => void
  style?: StyleProp<ViewStyle>
}

const LONG_PRESS = 200

/** One reaction with its count. People who may not react can still see who did, by a long press. */
export function ReactionButton({
  variant: { type, icon, color },
  count = 0,
  active = false,
  disabled = false,
  onPress,
  onLongPress,
  style,
}: Props) {
  const t = useTranslation()
  const [bursts, setBursts] = useState(false)
  const handlePress = () => {
    if (disabled) return
    playHaptic(active ? 'selection' : 'impactHeavy')
    setBursts(!active)
    onPress?.()
  }
  const handleLongPress = () => {
    playHaptic('impactHeavy')
    onLongPress?.()
  }
  const hold = onLongPress && handleLongPress
  const activeLook = { borderColor: colors[color], backgroundColor: colors[`${color}Light`] }
  return (
    <View style={style}>
      <Button
        accessibilityLabel={getReactionLabel(t, type, count)}
        aria-pressed={active}
        aria-disabled={disabled}
        delayLongPress={LONG_PRESS}
        style={[styles.pill, active && [styles.active, activeLook]]}
        onPress={handlePress}
        onLongPress={hold}
        {...holdKeys(hold)}
      >
        <Icon name={icon} color={colors[color]} />
        {count > 0 && (
          <Text style={[styles.count, active && { color: colors[`${color}Dark`] }]}>
            {shortenLargeNumber(count)}
          </Text>
        )}
      </Button>
      {bursts && active && (
        <Burst scale={5} duration={800} onEnd={() => setBursts(false)}>
          <Icon name={icon} color={colors[color]} />
        </Burst>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  pill: {
    ...centered,
    height: 50,
    minWidth: 72,
    gap: units.spacing,
    paddingHorizontal: 2 * units.spacing,
    borderWidth: 1,
    borderRadius: 25,
    borderColor: colors.neutral400,
    backgroundColor: colors.neutralWhite,
  },
  /** Less padding makes up for the wider border. */
  active: { borderWidth: 2, paddingHorizontal: 2 * units.spacing - 1 },
  count: { ...font.labelDefault, color: colors.neutral900 },
})
