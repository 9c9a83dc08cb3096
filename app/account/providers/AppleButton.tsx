import { useTranslation } from '../../core/texts/translation'
import { TextButton, type TextButtonProps } from '../../ui/buttons/TextButton'
import { loginByApple } from './authProviders'
import { type ConnectedProps, connectSocialLogin, useProviderLogin } from './useProviderLogin'

type Props = ConnectedProps & Pick<TextButtonProps, 'variant' | 'iconColor'>

export function AppleButton({ loginWithToken, preflight, ...look }: Props) {
  const t = useTranslation()
  const { isBusy, signIn } = useProviderLogin({ loginWithToken })
  return (
    <TextButton
      variant="black"
      icon="logo-apple"
      label={t('signup.apple')}
      {...look}
      loading={isBusy}
      onPress={preflight ?? (() => signIn(loginByApple, true))}
    />
  )
}

export default connectSocialLogin(AppleButton)
