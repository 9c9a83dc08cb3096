import type { ReactNode } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { useBackPress } from '../../core/navigation/focus'
import { useTranslation } from '../../core/texts/translation'
import { useSecondTap } from '../../platform/secondTap'

/** Lies behind a sheet. A step back counts as a press on it. */
export function Backdrop({ onPress, children }: { onPress: () => void; children: ReactNode }) {
  const t = useTranslation()
  useBackPress(onPress)
  const isSecondTap = useSecondTap()
  return (
    <Pressable
      accessibilityLabel={t('common.close')}
      accessibilityRole="button"
      // Keyboards have Escape, and the sheet's own buttons.
      tabIndex={-1}
      style={StyleSheet.absoluteFill}
      onPress={() => isSecondTap() || onPress()}
    >
      {children}
    </Pressable>
  )
}
