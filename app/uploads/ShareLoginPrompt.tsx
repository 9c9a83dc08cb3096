import { StyleSheet } from 'react-native'
import type { SharedFile } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { TextButton } from '../ui/buttons/TextButton'
import type { ModalProps } from '../ui/modals/ModalView'
import { PromptActions } from '../ui/modals/PromptActions'
import { PromptModal } from '../ui/modals/PromptModal'
import { PromptText } from '../ui/modals/PromptText'
import { PendingUploadPreview } from './PendingUploadPreview'

type Props = Pick<ModalProps, 'coverScreen'> & {
  isOpen: boolean
  pendingUploads: readonly SharedFile[]
  /** Discards the shared files. */
  onCancel: () => void
  /** The files wait until someone has signed in. */
  onJoin: () => void
}

/** Asks a visitor to sign in, in order to upload what another app has shared. */
export function ShareLoginPrompt({ coverScreen, isOpen, pendingUploads, onCancel, onJoin }: Props) {
  const t = useTranslation()
  // A sheet reports its closing also when its owner has closed it.
  const handleClosed = () => isOpen && onCancel()
  return (
    <PromptModal coverScreen={coverScreen} isOpen={isOpen} onClose={handleClosed}>
      <PromptText title={t('user.share_signin_cta.title')} text={t('user.share_signin_cta.info')} />
      <PendingUploadPreview pendingData={pendingUploads} previewStyle={styles.preview} />
      <PromptActions>
        <TextButton
          fullWidth
          wrapStyle={styles.action}
          variant="primary"
          label={t('user.share_signin_cta.action')}
          onPress={onJoin}
        />
        <TextButton
          fullWidth
          wrapStyle={styles.action}
          variant="outline"
          label={t('user.share_signin_cta.dismiss')}
          onPress={onCancel}
        />
      </PromptActions>
    </PromptModal>
  )
}

const styles = StyleSheet.create({
  action: { flexShrink: 1 },
  preview: { width: 90, height: 90 },
})
