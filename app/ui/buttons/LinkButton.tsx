import type { ReactNode } from 'react'
import { Text } from 'react-native'
import { useDispatch } from 'react-redux'
import { navigate } from '../../core/actions'
import type { Params, RouteName } from '../../core/navigation/routes'
import { openWebPage } from '../../platform/webPage'
import { buttonStyles } from '../theme/buttons'
import { font } from '../theme/typography'
import { Button } from './Button'
import { IconButton } from './IconButton'
import { TextButton, type TextButtonProps } from './TextButton'

type Props = Omit<TextButtonProps, 'onPress'> & {
  /** The address of a web page. It may come from anyone, so no other kind of address is ever opened. */
  to?: string | null
  /** A screen of the app, in place of a page. */
  route?: RouteName
  params?: Params
  /** Drawn as a button, or as its icon alone, instead of as text. */
  asButton?: boolean
  asIcon?: boolean
  children?: ReactNode
}

export function LinkButton({
  to,
  route,
  params,
  asButton = false,
  asIcon = false,
  children,
  ...props
}: Props) {
  const dispatch = useDispatch()
  const handlePress = () => {
    if (route) dispatch(navigate(route, params))
    else if (to) openWebPage(to)
  }
  const link = {
    accessibilityRole: 'link',
    disabled: props.disabled,
    onPress: handlePress,
  } as const

  const { label = '', labelStyle, labelLineCount = 1, icon, iconSize, fullWidth, wrapStyle } = props
  if (asIcon && icon) {
    return <IconButton {...link} name={icon} size={iconSize} label={label} style={props.style} />
  }
  if (asButton) return <TextButton {...props} {...link} />
  return (
    <Button {...link} style={wrapStyle}>
      <Text
        numberOfLines={labelLineCount}
        style={[
          font.bodyS,
          buttonStyles.link,
          fullWidth && buttonStyles.fullWidth,
          link.disabled && buttonStyles.disabled,
          labelStyle,
        ]}
      >
        {label || children}
      </Text>
    </Button>
  )
}
