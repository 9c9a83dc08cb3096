import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { TextButton } from '../../ui/buttons/TextButton'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

type Props = { title: string; subtitle?: string; actionLbl?: string; action?: () => void }

/** Says that nothing is here, and what people can do about it. */
export const EmptyGridCommunity = ({ title, subtitle, actionLbl, action }: Props) => (
  <View style={styles.box}>
    <Text style={styles.title}>{title}</Text>
    {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
    {actionLbl && action && <TextButton fullWidth label={actionLbl} onPress={action} />}
  </View>
)

const styles = StyleSheet.create({
  box: {
    ...centered,
    flexGrow: 1,
    width: '100%',
    minHeight: 200,
    padding: units.headerSpacing,
    gap: 2 * units.spacing,
  },
  title: { ...font.headlineH4, color: colors.textMain, textAlign: 'center' },
  subtitle: { ...font.bodyM, color: colors.textMain, textAlign: 'center' },
})
