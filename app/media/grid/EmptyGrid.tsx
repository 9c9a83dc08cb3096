import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { Icon, type IconName } from '../../ui/Icon'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

type Props = {
  icon: IconName
  text: string
  /** What people can do about it. */
  children?: ReactNode
}

/** Stands where a list has nothing to show. */
export const EmptyGrid = ({ icon, text, children }: Props) => (
  <View style={styles.box}>
    <Icon name={icon} size={units.size.icon.huge} color={colors.neutral600} />
    <Text style={styles.text}>{text}</Text>
    {children}
  </View>
)

const styles = StyleSheet.create({
  box: { ...centered, width: '100%', minHeight: 200, padding: units.headerSpacing },
  text: {
    ...font.bodyMBold,
    color: colors.textMain,
    marginTop: units.spacing,
    textAlign: 'center',
  },
})
