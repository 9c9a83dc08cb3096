import { useState } from 'react'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { IconButton } from '../buttons/IconButton'
import { fieldStyles } from '../theme/fields'

type Props = { isFieldFocused: boolean; darkMode: boolean; onPress: () => void }

/**
 * Shown while the field or the button itself has the focus. Otherwise it is only transparent: a press on it takes the
 * focus from the field first, and the press would be lost if the button were unmounted by that.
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
