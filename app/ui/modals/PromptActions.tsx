import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { units } from '../theme/units'

/** Phones in landscape are lower than this, in points. */
const LOW_HEIGHT = 500

export const useIsLow = () => useWindowDimensions().height < LOW_HEIGHT

/** The buttons of a prompt: side by side where there is little height. */
export const PromptActions = ({ children }: { children: ReactNode }) => (
  <View style={[styles.actions, useIsLow() && styles.beside]}>{children}</View>
)

const styles = StyleSheet.create({
  actions: { gap: 2 * units.spacing },
  beside: { flexDirection: 'row' },
})
