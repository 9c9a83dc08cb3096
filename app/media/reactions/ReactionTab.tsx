/*
 * Draws one reaction as a rounded tab, with its icon in the reaction's theme colour and the
 * shortened count beside it. It keeps no state: the parent says which tab is active and hears of
 * presses through `onPress`.
 */
import { StyleSheet, Text } from 'react-native'
import { colors } from '../../core/colors'
import { shortenLargeNumber } from '../../core/texts/numbers'
import { useTranslation } from '../../core/texts/translation'
import { Button } from '../../ui/buttons/Button'
import { Icon } from '../../ui/Icon'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { getReactionLabel, type ReactionVariant } from './variants'

type Props = { variant: ReactionVariant; count?: number; active: boolean; onPress: () => void }

/**
 * A missing count is taken as 0, and at 0 the number is left out of both the tab and the spoken
 * label. The comparison `count > 0` matters: a bare `count &&` would hand 0 itself to the view,
 * outside a `Text`.
 */
export function ReactionTab({ variant: { type, icon, color }, count = 0, active, onPress }: Props) {
  const t = useTranslation()
  return (
    <Button
      accessibilityRole="tab"
      accessibilityLabel={getReactionLabel(t, type, count)}
      aria-selected={active}
      style={[styles.tab, active && [styles.active, { borderColor: colors[color] }]]}
      onPress={onPress}
    >
      <Icon name={icon} color={colors[color]} />
      {count > 0 && <Text style={styles.count}>{shortenLargeNumber(count)}</Text>}
    </Button>
  )
}

const styles = StyleSheet.create({
  tab: {
    ...centered,
    flex: 1,
    height: 50,
    gap: units.spacing,
    borderWidth: 1,
    borderRadius: 25,
    borderColor: colors.neutral400,
    backgroundColor: colors.neutralWhite,
  },
  active: { borderWidth: 2, backgroundColor: colors.neutral200 },
  count: { ...font.labelDefault, color: colors.neutral900 },
})
