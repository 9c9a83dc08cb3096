import type { ViewProps } from 'react-native'

/** Lets a screen reader walk through values one by one. VoiceOver doesn't know the role "slider". */
export const getStepProps = (onStep: (by: 1 | -1) => void): ViewProps => ({
  accessibilityRole: 'adjustable',
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }) =>
    onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
})
