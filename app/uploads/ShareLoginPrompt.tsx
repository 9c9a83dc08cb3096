import { StyleSheet } from 'react-native'
import type { SharedFile } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { TextButton } from '../ui/buttons/TextButton'
import { PromptModal } from '../ui/modals/PromptModal'
import { PromptText } from '../ui/modals/PromptText'
import { PendingUploadPreview } from './PendingUploadPreview'

type Props = {
  isOpen: boolean
  pendingUploads: readonly SharedFile[]
  /** Gives up what was shared. */
  onCancel: () => void
  /** The files wait until someone has signed in. */
  onJoin: () => void
}

/** Asks a visitor to sign in, for what another app has shared. */
export function ShareLoginPrompt({ isOpen, pendingUploads, onCancel, onJoin }: Props) {
  const t = useTranslation()
  // A sheet reports its closing also when its owner has closed it.
  const handleClosed = () => isOpen && onCancel()
  return (
    <PromptModal isOpen={isOpen} onClose={handleClosed}>
      <PromptText title={t('user.share_signin_cta.title')} text={t('user.share_signin_cta.info')} />
      <PendingUploadPreview pendingData={pendingUploads} previewStyle={styles.preview} />
      <TextButton
        fullWidth
        variant="primary"
        label={t('user.share_signin_cta.action')}
        onPress={onJoin}
      />
      <TextButton
        fullWidth
        variant="outline"
        label={t('user.share_signin_cta.dismiss')}
        onPress={onCancel}
      />
    </PromptModal>
  )
}

const styles = StyleSheet.create({ preview: { width: 90, height: 90 } })
