import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { colors } from '../../core/colors'
import { shortenLargeNumber } from '../../core/texts/numbers'
import { Icon, type IconName } from '../../ui/Icon'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

type Props = {
  title: string
  /** A large number is shortened. */
  data?: number | string
  icon?: IconName
  style?: StyleProp<ViewStyle>
}

/** One thing that is known of a medium. */
export const InfoItem = ({ title, data, icon, style }: Props) => (
  <View style={style}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.row}>
      {icon && <Icon name={icon} size={13} color={colors.midGrey} />}
      <Text style={styles.value}>{typeof data === 'number' ? shortenLargeNumber(data) : data}</Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  title: { ...font.bodyS, color: colors.secondaryInfo },
  row: { flexDirection: 'row', alignItems: 'center', gap: units.spacing / 2 },
  value: { ...font.bodyM, color: colors.white },
})
