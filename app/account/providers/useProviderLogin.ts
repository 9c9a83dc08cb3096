import { useState } from 'react'
import { loginWithToken } from '../../core/actions'
import { connect } from '../../state/connect'
import type { TextButtonProps } from '../../ui/buttons/TextButton'
import type { Ask } from './authProviders'

export type ProviderButtonProps = Partial<Omit<TextButtonProps, 'loading' | 'onPress'>> & {
  /** Takes the press in place of the sign-in, to ask for something first. */
  preflight?: () => void
}

type Login = { loginWithToken: typeof loginWithToken }
export type ConnectedProps = ProviderButtonProps & Login

export const connectSocialLogin = connect(null, { loginWithToken })

/** Whether a button is busy, and how it signs in. The screen around it shows the errors of the service. */
export function useProviderLogin({ loginWithToken }: Login) {
  const [isBusy, setIsBusy] = useState(false)
  const stop = () => setIsBusy(false)

  /** `isPatient`: stay busy until the service has answered. Resolves to `false` if the provider's SDK has failed. */
  async function signIn(ask: Ask, isPatient: boolean) {
    setIsBusy(true)
    const login = await ask().catch((error) => {
      console.warn('A provider could not sign anyone in:', error)
      return false as const
    })
    if (login) loginWithToken(login.body, login.provider, { onSuccess: stop, onReject: stop })
    if (!login || !isPatient) stop()
    return login !== false
  }
  return { isBusy, signIn }
}
