import { type ComponentProps, useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch, useStore } from 'react-redux'
import { navigate, type SharedFile } from '../core/actions'
import { trackEvent } from '../core/analytics/track'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { getUploadMode } from '../core/config'
import { getActiveRouteName } from '../core/navigation/state'
import { useTranslation } from '../core/texts/translation'
import { canOpenDownloads } from '../platform/storagePermission'
import type { AppState } from '../state'
import { CheckButton } from '../ui/buttons/CheckButton'
import { CloseButton } from '../ui/buttons/CloseButton'
import { TextButton } from '../ui/buttons/TextButton'
import type { ModalProps } from '../ui/modals/ModalView'
import { PromptActions, useIsLow } from '../ui/modals/PromptActions'
import { PromptModal } from '../ui/modals/PromptModal'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { useToggle } from '../ui/toggles/useToggle'
import { connectManualPrompt, connectUploadPrompt } from './connectUploadPrompt'
import { getAgreement } from './getAgreement'
import { PendingUploadPreview } from './PendingUploadPreview'
import UploadButton from './UploadButton'
import { UploadModePrompt } from './UploadModePrompt'

type Choice = ComponentProps<typeof UploadButton>

type TermsProps = {
  isAgreementOk: boolean
  onAgreementToggle: (value: boolean) => void
  /** What another app has shared. */
  pendingUploads?: readonly SharedFile[]
  /** The challenge that the new uploads enter. */
  challenge_id?: Id
  onAcceptUpload: Choice['onAccept']
  onRejectUpload?: Choice['onReject']
  onClose: () => void
}

type Props = Pick<ModalProps, 'isOpen' | 'coverScreen'> &
  TermsProps & { onPendingUploadCancel?: () => void }

/** Shown before every upload: asks for agreement to the terms. */
export function UploadPromptMain({ isOpen, coverScreen, onPendingUploadCancel, ...props }: Props) {
  const t = useTranslation()
  const { onClose, pendingUploads = [] } = props
  const handleCancel = () => {
    onPendingUploadCancel?.()
    onClose()
    trackEvent({
      name: 'shareext_upload_cancel',
      category: 'pre_upload',
      action: 'cancel',
      property: 'shareext',
    })
  }
  const cancel = pendingUploads.length ? handleCancel : onClose
  const isPaused = getUploadMode() === 'none'
  const isFull = useIsLow() && pendingUploads.length > 0
  return (
    <PromptModal isOpen={isOpen} coverScreen={coverScreen} onClose={onClose}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {t(isPaused ? 'upload.mode.none.title' : 'upload.title')}
        </Text>
        <CloseButton size="small" style={styles.close} onClose={cancel} />
      </View>
      {!isFull && (
        <Text style={styles.text}>{t(isPaused ? 'upload.mode.none.info' : 'upload.info')}</Text>
      )}
      {isPaused ? (
        <TextButton fullWidth variant="outline" label={t('common.dismiss')} onPress={onClose} />
      ) : (
        <Terms {...props} onCancel={cancel} />
      )}
    </PromptModal>
  )
}

function Terms({
  isAgreementOk,
  onAgreementToggle,
  pendingUploads = [],
  challenge_id,
  onAcceptUpload,
  onRejectUpload,
  onClose,
  onCancel,
}: TermsProps & { onCancel: () => void }) {
  const t = useTranslation()
  const canOpen = useOpenPermission()
  const isShared = pendingUploads.length > 0
  const hasValid = !isShared || pendingUploads.some(({ approved }) => approved)
  const agreement = getAgreement(pendingUploads, getUploadMode(), t)
  const toggle = () => onAgreementToggle(!isAgreementOk)
  return (
    <>
      {isShared ? (
        <PendingUploadPreview pendingData={pendingUploads} previewStyle={styles.preview} />
      ) : (
        <UploadModePrompt />
      )}
      <View style={styles.agreement}>
        <CheckButton
          size={25}
          label={agreement}
          isChecked={isAgreementOk}
          disabled={!hasValid}
          onPress={toggle}
        />
        <Text style={styles.label} onPress={hasValid ? toggle : undefined}>
          {agreement}
        </Text>
      </View>
      <PromptActions>
        {hasValid && (
          <UploadButton
            fullWidth
            wrapStyle={styles.action}
            size="large"
            title={t('upload.action')}
            pendingUploads={pendingUploads}
            meta={challenge_id === undefined ? undefined : { challenge_id }}
            disabled={!isAgreementOk || !canOpen}
            onAccept={onAcceptUpload}
            onReject={onRejectUpload}
            onComplete={onClose}
          />
        )}
        {isShared && (
          <TextButton
            fullWidth
            wrapStyle={styles.action}
            size="large"
            variant="outline"
            label={t(hasValid ? 'common.cancel' : 'common.dismiss')}
            onPress={onCancel}
          />
        )}
      </PromptActions>
    </>
  )
}

/** On older phones an app needs a permission to read files from the storage. */
function useOpenPermission() {
  const [isGranted, setIsGranted] = useState(true)
  useEffect(() => {
    canOpenDownloads().then(setIsGranted, () => setIsGranted(false))
  }, [])
  return isGranted
}

export const UploadPrompt = connectUploadPrompt(UploadPromptMain)
/** For a component that opens the prompt itself. Files that other apps have shared are left alone. */
export const UploadPromptManual = connectManualPrompt(UploadPromptMain)

/** Opens with the toggle "upload", and leads on to the form for the details. */
export function GlobalUploadPrompt() {
  const dispatch = useDispatch()
  const { getState } = useStore<AppState>()
  const { isOpen, onClose } = useToggle('upload')
  // The page of a challenge shows by itself why a file was refused, and people can choose another one there.
  const handleReject = () => {
    if (getActiveRouteName(getState().nav) !== 'Challenge') dispatch(navigate('Upload'))
  }
  return (
    <UploadPrompt
      isOpen={isOpen}
      onClose={onClose}
      onAcceptUpload={(accepted) => dispatch(navigate('Upload', accepted))}
      onRejectUpload={handleReject}
    />
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing },
  title: { ...font.headlineH3, flex: 1, color: colors.black },
  close: { marginRight: -spacing },
  text: { ...font.bodyM, color: colors.textMain },
  action: { flexShrink: 1 },
  preview: { width: 90, height: 90 },
  agreement: { flexDirection: 'row', alignItems: 'center', gap: 2 * spacing },
  label: { ...font.bodyS, flex: 1, color: colors.textMain },
})
