import { StyleSheet, Text, useWindowDimensions } from 'react-native'
import { useSelector } from 'react-redux'
import { useTranslation } from '../../core/texts/translation'
import { isLandscape } from '../../state/window'
import { ModalView } from '../../ui/modals/ModalView'
import { getModals } from '../../ui/theme/modals'
import { units } from '../../ui/theme/units'
import { Agreement } from '../Agreement'
import AppleButton from './AppleButton'
import FacebookButton from './FacebookButton'
import GoogleButton from './GoogleButton'
import type { ProviderButtonProps } from './useProviderLogin'
import type { ProviderName } from './useProviders'

type Props = {
  provider: ProviderName
  isOpen: boolean
  onClose: () => void
  isAgreed: boolean
  onToggle: () => void
}

/** Asks for agreement to the terms before someone joins with a provider. */
export function TermsSheet({ provider, isOpen, onClose, isAgreed, onToggle }: Props) {
  const t = useTranslation()
  const { height } = useWindowDimensions()
  const isCompact = useSelector(isLandscape) || height < 640
  const { modalStyles } = getModals()
  return (
    <ModalView
      isOpen={isOpen}
      onClose={onClose}
      style={[
        styles.sheet,
        isCompact && { width: '80%', minHeight: height - units.size.navClearanceBottom },
      ]}
    >
      <Text accessibilityRole="header" style={modalStyles.title}>
        {t('signup.terms_prompt_title')}
      </Text>
      <Text style={modalStyles.subtitle}>{t('signup.terms_prompt_info')}</Text>
      <Agreement withPrivacy isAgreed={isAgreed} onToggle={onToggle} />
      <ProviderButton
        provider={provider}
        fullWidth
        labelAdjustFontSizeToFit
        disabled={!isAgreed}
        style={styles.button}
      />
    </ModalView>
  )
}

function ProviderButton({ provider, ...look }: ProviderButtonProps & { provider: ProviderName }) {
  if (provider === 'facebook') return <FacebookButton {...look} />
  if (provider === 'apple') return <AppleButton {...look} />
  // One Tap has been tried before this sheet opens.
  return <GoogleButton {...look} oneTap={false} />
}

const styles = StyleSheet.create({
  /** Less padding leaves room for long labels. */
  button: { paddingHorizontal: units.spacing },
  sheet: {
    minHeight: 330,
    height: 'auto',
    marginBottom: 2 * units.spacing,
    paddingBottom: units.modalPaddingHorizontal,
  },
})
