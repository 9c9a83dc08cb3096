import { useTranslation } from '../../core/texts/translation'
import { TextButton } from '../../ui/buttons/TextButton'
import { loginByApple } from './authProviders'
import { type ConnectedProps, connectSocialLogin, useProviderLogin } from './useProviderLogin'

export function AppleButton({ loginWithToken, preflight, ...look }: ConnectedProps) {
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
