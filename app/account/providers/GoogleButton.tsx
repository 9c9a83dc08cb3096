import { useEffect, useState } from 'react'
import { useIsFocused } from '../../core/navigation/focus'
import { useTranslation } from '../../core/texts/translation'
import { hasOneTap } from '../../platform/providers'
import { TextButton } from '../../ui/buttons/TextButton'
import { loginByGoogle, loginByOneTap } from './authProviders'
import { type ConnectedProps, connectSocialLogin, useProviderLogin } from './useProviderLogin'

type Props = ConnectedProps & {
  /** Without it, Android's own sheet of accounts has failed already. */
  oneTap?: boolean
}

/** Android offers the accounts that it knows as soon as the button shows. Only after that has failed, Google asks. */
export function GoogleButton({ loginWithToken, preflight, oneTap = true, ...look }: Props) {
  const t = useTranslation()
  const isFocused = useIsFocused()
  const { isBusy, signIn } = useProviderLogin({ loginWithToken })
  const [canTap, setCanTap] = useState(oneTap && hasOneTap())

  const tap = async () => {
    if (!(await signIn(loginByOneTap, false))) setCanTap(false)
  }
  const choose = preflight ?? (() => signIn(loginByGoogle, false))

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the button shows. A tick must open nothing.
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
