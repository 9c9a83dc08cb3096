import { useEffect, useState } from 'react'
import { useIsFocused } from '../../core/navigation/focus'
import { useTranslation } from '../../core/texts/translation'
import { hasOneTap } from '../../platform/providers'
import { TextButton } from '../../ui/buttons/TextButton'
import { loginByGoogle, loginByOneTap } from './authProviders'
import { type ConnectedProps, connectSocialLogin, useProviderLogin } from './useProviderLogin'

type Props = ConnectedProps & {
  /** Whether to try Google's One Tap on Android. */
  oneTap?: boolean
}

/** On Android, One Tap opens as soon as the button mounts. Once it has failed, a press opens Google's usual sign-in. */
export function GoogleButton({ loginWithToken, preflight, oneTap = true, ...look }: Props) {
  const t = useTranslation()
  const isFocused = useIsFocused()
  const { isBusy, signIn } = useProviderLogin({ loginWithToken })
  const [canTap, setCanTap] = useState(oneTap && hasOneTap())

  const tap = async () => {
    if (!(await signIn(loginByOneTap, false))) setCanTap(false)
  }
  const choose = preflight ?? (() => signIn(loginByGoogle, false))

  // biome-ignore lint/correctness/useExhaustiveDependencies: only on mount. Ticking the terms must open nothing.
  useEffect(() => {
    if (canTap && isFocused && !look.disabled) tap()
  }, [])

  return (
    <TextButton
      icon="logo-google"
      label={t('signup.google')}
      {...look}
      loading={isBusy}
      onPress={canTap ? tap : choose}
    />
  )
}

export default connectSocialLogin(GoogleButton)
