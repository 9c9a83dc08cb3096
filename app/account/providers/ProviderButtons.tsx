import { StyleSheet } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import { units } from '../../ui/theme/units'
import { authLayout } from '../authLayout'
import AppleButton from './AppleButton'
import FacebookButton from './FacebookButton'
import GoogleButton from './GoogleButton'
import type { ProviderButtonProps } from './useProviderLogin'
import { type ProviderName, useProviders } from './useProviders'

type Props = Pick<ProviderButtonProps, 'disabled' | 'wrapStyle'> & {
  /** Called in place of the sign-in with a provider, to ask for something first. */
  onAsk?: (provider: ProviderName) => void
}

/** A button for each provider that is offered here. In a browser there is none. */
export function ProviderButtons({ onAsk, ...props }: Props) {
  const t = useTranslation()
  const offered = useProviders()
  const look = {
    ...props,
    fullWidth: true,
    labelAdjustFontSizeToFit: true,
    iconRight: false,
    iconStyle: authLayout.buttonIcon,
    style: styles.button,
  }
  const ask = (provider: ProviderName) => onAsk && (() => onAsk(provider))
  return (
    <>
      {offered.facebook && (
        <FacebookButton
          {...look}
          label={t('common.continue_facebook')}
          preflight={ask('facebook')}
        />
      )}
      {offered.google && (
        <GoogleButton {...look} label={t('common.continue_google')} preflight={ask('google')} />
      )}
      {offered.apple && (
        <AppleButton
          {...look}
          variant="white"
          label={t('common.continue_apple')}
          preflight={ask('apple')}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  /** Keeps room for the icon, so that a long label shrinks and doesn't cover it. */
  button: { paddingHorizontal: units.size.icon.small + 3 * units.spacing },
})
