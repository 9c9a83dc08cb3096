import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { Icon, type IconName } from '../Icon'
import { centered } from '../theme/centered'
import { font } from '../theme/typography'
import { units } from '../theme/units'

type Props = {
  icon: IconName
  text: string
  /** Lets screen readers announce the text as soon as it appears. */
  alert?: boolean
  /** On a dark ground. */
  darkMode?: boolean
  /** What people can do about it. */
  children?: ReactNode
}

/** Shown in place of content that is empty or could not be loaded. */
export const EmptyState = ({ icon, text, alert, darkMode = false, children }: Props) => (
  <View style={styles.box}>
    <Icon
      name={icon}
      size={units.size.icon.huge}
      color={darkMode ? colors.neutral800 : colors.neutral600}
    />
    <Text
      accessibilityRole={alert ? 'alert' : undefined}
      accessibilityLiveRegion={alert ? 'polite' : undefined}
      style={[styles.text, darkMode && styles.onDark]}
    >
      {text}
    </Text>
    {children}
  </View>
)

const styles = StyleSheet.create({
  box: {
    ...centered,
    flexGrow: 1,
    width: '100%',
    minHeight: 200,
    padding: units.headerSpacing,
  },
  text: {
    ...font.bodyMBold,
    color: colors.textMain,
    marginTop: units.spacing,
    textAlign: 'center',
  },
  onDark: { color: colors.white },
})
