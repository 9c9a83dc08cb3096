import { useDispatch } from 'react-redux'
import { back, navigate } from '../../core/actions'
import type { RouteName } from '../../core/navigation/routes'
import { useTranslation } from '../../core/texts/translation'
import { repeatable } from '../../platform/secondTap'
import { IconButton, type IconButtonProps } from './IconButton'

type Props = Omit<IconButtonProps, 'name' | 'label' | 'onPress'> & {
  icon?: IconButtonProps['name']
  label?: string
  /** Without it, the button goes to `closeTo` or one step back. */
  onClose?: () => void
  closeTo?: RouteName
}

/** Closes a screen or a sheet. */
export function CloseButton({ icon = 'close', label, onClose, closeTo, ...props }: Props) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const handlePress = () => {
    if (onClose) onClose()
    else dispatch(closeTo ? navigate(closeTo) : back())
  }
  return (
    <IconButton
      {...(icon !== 'close' && repeatable)}
      {...props}
      name={icon}
      label={label ?? t(icon === 'close' ? 'common.close' : 'common.go_back')}
      onPress={handlePress}
    />
  )
}
