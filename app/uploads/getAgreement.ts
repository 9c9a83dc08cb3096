import type { SharedFile } from '../core/actions'
import type { getUploadMode } from '../core/config'
import type { Translate } from '../core/texts/translation'

/** What contributors agree to, and which of the files that another app shared are left out. */
export function getAgreement(
  files: readonly SharedFile[],
  mode: ReturnType<typeof getUploadMode>,
  t: Translate,
): string {
  if (!files.length) return t('upload.checkbox')

  const refused = files.filter(({ approved }) => !approved)
  const ofWrongType = files.filter(({ validFileType }) => !validFileType)
  const warning = (mode === 'photo' || mode === 'video') && t(`upload.mode.${mode}.warning`)
  if (refused.length === files.length) {
    const isAllWrong = ofWrongType.length === files.length
    return (isAllWrong && warning) || t('upload.checkbox_pending_error')
  }

  const agreement = t('upload.checkbox_pending', {
    pendingUploadValidCount: files.length - refused.length,
  })
  if (!refused.length) return agreement
  if (ofWrongType.length && warning) return agreement + warning
  const count = { pendingUploadRejectedCount: refused.length }
  return (
    agreement +
    (refused.length === 1
      ? t('upload.checkbox_pending_invalid.one')
      : t('upload.checkbox_pending_invalid.many', count))
  )
}
