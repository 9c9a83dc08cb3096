import type { ViewProps } from 'react-native'

/** Lets a screen reader walk through values one by one. */
export const getStepProps = (onStep: (by: 1 | -1) => void): ViewProps => ({
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }) =>
    onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
})
