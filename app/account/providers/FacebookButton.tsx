import { useTranslation } from '../../core/texts/translation'
import { TextButton } from '../../ui/buttons/TextButton'
import { loginByFacebook } from './authProviders'
import { type ConnectedProps, connectSocialLogin, useProviderLogin } from './useProviderLogin'

export function FacebookButton({ loginWithToken, preflight, ...look }: ConnectedProps) {
  const t = useTranslation()
  const { isBusy, signIn } = useProviderLogin({ loginWithToken })
  return (
    <TextButton
      variant="blue"
      icon="facebook"
      label={t('signup.facebook')}
      {...look}
      loading={isBusy}
      onPress={preflight ?? (() => signIn(loginByFacebook, true))}
    />
  )
}

export default connectSocialLogin(FacebookButton)
