import { useEffect, useState } from 'react'
import { getFacebookAppId } from '../../core/config'
import { hasApple, hasProviders } from '../../platform/providers'
import { getGoogleIds } from './authProviders'

export type ProviderName = 'facebook' | 'google' | 'apple'

/** Which providers this device and this build offer. A browser has none. */
export function useProviders(): Readonly<Record<ProviderName, boolean>> {
  const [apple, setApple] = useState(false)
  useEffect(() => {
    hasApple().then(setApple)
  }, [])
  return {
    facebook: hasProviders() && Boolean(getFacebookAppId()),
    google: hasProviders() && Boolean(getGoogleIds()),
    apple,
  }
}
