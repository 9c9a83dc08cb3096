import { StyleSheet, Text } from 'react-native'
import { colors } from '../../core/colors'
import { Button } from '../../ui/buttons/Button'
import { Icon } from '../../ui/Icon'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

type Props = { label: string; isExpanded: boolean; onPress: () => void }

/** Shows the rest of what stands above it, and hides it again. */
export const MoreButton = ({ label, isExpanded, onPress }: Props) => (
  <Button aria-expanded={isExpanded} hitSlop={units.spacing} style={styles.row} onPress={onPress}>
    <Text style={styles.label}>{label}</Text>
    <Icon name="chevronRight" size={units.size.icon.mini} />
  </Button>
)

const styles = StyleSheet.create({
  row: {
    alignSelf: 'flex-start',
    gap: units.spacing / 2,
    paddingVertical: units.spacing,
    marginBottom: units.spacing,
  },
  label: { ...font.bodyMBold, color: colors.black, textDecorationLine: 'underline' },
})
