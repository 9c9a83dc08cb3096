import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

type Props = {
  title: string
  /** White, for content with backgrounds of its own. */
  isPlain?: boolean
  children: ReactNode
}

/** One card of figures. */
export const Panel = ({ title, isPlain = false, children }: Props) => (
  <View style={[styles.panel, isPlain && styles.plain]}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
)

const { spacing, controlSpacing } = units

const styles = StyleSheet.create({
  panel: {
    alignSelf: 'stretch',
    gap: 2 * spacing,
    padding: 2 * spacing,
    marginTop: 2 * controlSpacing,
    marginHorizontal: units.controlsPaddingHoriz,
    borderRadius: units.borderRadiusLarge,
    backgroundColor: colors.fieldBgLight,
  },
  plain: { paddingHorizontal: 0, backgroundColor: colors.white },
  title: { ...font.headlineH3, color: colors.titleBlack, textAlign: 'center' },
})
