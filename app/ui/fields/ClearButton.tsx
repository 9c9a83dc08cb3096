import { useState } from 'react'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { IconButton } from '../buttons/IconButton'
import { fieldStyles } from '../theme/fields'

type Props = { isFieldFocused: boolean; darkMode: boolean; onPress: () => void }

/**
 * Shows while the field or the button itself has the keyboard. In between it only turns invisible: if it were taken
 * away when the field loses the keyboard to it, no press would reach it.
 */
export function ClearButton({ isFieldFocused, darkMode, onPress }: Props) {
  const t = useTranslation()
  const [isFocused, setIsFocused] = useState(false)
  const isShown = isFieldFocused || isFocused
  return (
    <IconButton
      name="close"
      label={t('common.clear')}
      size="tiny"
      color={darkMode ? colors.white : colors.blacker}
      onPress={onPress}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={[fieldStyles.inputCancelButton, !isShown && { opacity: 0, pointerEvents: 'none' }]}
    />
  )
}
