import { Pressable, StyleSheet } from 'react-native'
import type { TabButtonProps } from './TabButton.types'

export const TabButton = ({
  label,
  isActive,
  isFitted = false,
  onPressIn,
  onPress,
  children,
}: TabButtonProps) => (
  <Pressable
    accessibilityRole="tab"
    accessibilityLabel={label}
    accessibilityState={{ selected: isActive }}
    onPressIn={onPressIn}
    onPress={onPress}
    style={[styles.tab, isFitted && styles.fitted]}
  >
    {children}
  </Pressable>
)

const styles = StyleSheet.create({
  tab: { flexGrow: 1, flexShrink: 1, flexBasis: 0, alignItems: 'center', justifyContent: 'center' },
  fitted: { flexBasis: 'auto' },
})
