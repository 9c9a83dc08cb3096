import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { Icon, type IconName } from '../Icon'
import { font } from '../theme/typography'
import { units } from '../theme/units'

type Props = { icon?: IconName; iconSize?: number; title: string; text: string }

/** What a prompt is about. */
export const PromptText = ({ icon, iconSize = units.size.icon.huge, title, text }: Props) => (
  <View style={styles.wrap}>
    {icon && <Icon name={icon} size={iconSize} color={colors.black} />}
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.text}>{text}</Text>
  </View>
)

const styles = StyleSheet.create({
  wrap: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: units.spacing },
  title: { ...font.headlineH4, color: colors.black, textAlign: 'center' },
  text: { ...font.bodyM, color: colors.textMain, textAlign: 'center' },
})
