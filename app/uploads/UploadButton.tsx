import { useState } from 'react'
import { Linking } from 'react-native'
import type { PickedFile, SharedFile } from '../core/actions'
import { logToSnowplow, trackEvent } from '../core/analytics/track'
import { colors } from '../core/colors'
import { getUploadMode } from '../core/config'
import { fileSize } from '../core/texts/numbers'
import { type Translate, useTranslation } from '../core/texts/translation'
import { showDialog } from '../platform/dialog'
import { pickMedia } from '../platform/mediaPicker'
import { TextButton, type TextButtonProps } from '../ui/buttons/TextButton'
import { checkFiles, isVideo } from './checkFiles'
import { connectMediaUpload, type MediaUpload, type UploadEntry } from './connectMediaUpload'

/** How many files one pick may have if the number of uploads that remain today is unknown or 0. */
const MAX_PICKED = 25

const nothing: readonly SharedFile[] = []

type Own = Omit<TextButtonProps, 'label' | 'labelSuffix' | 'loading' | 'onPress'> & {
  title?: string
  suffix?: string
  meta?: UploadEntry
  /** What another app has shared: it is taken in place of a pick. */
  pendingUploads?: readonly SharedFile[]
  /** Called after `onReject` if only some of the files are refused. */
  onAccept?: (accepted: { uploadCount: number }) => void
  /** Called once, however many files are refused. */
  onReject?: () => void
  /** Called at the end of every pick, even without any files. */
  onComplete?: () => void
}

/** Lets contributors choose photos and videos, or takes those that another app has shared. */
export function UploadButton({
  title = 'Upload Photos or Videos',
  suffix,
  meta,
  size = 'small',
  variant = 'primary',
  disabled = false,
  pendingUploads = nothing,
  onAccept,
  onReject,
  onComplete,
  isSignedIn,
  uploadLimits,
  acceptFiles,
  clearRefusals,
  rejectFile,
  removePendingUploads,
  signInPrompt,
  onFailure,
  ...props
}: Own & MediaUpload) {
  const t = useTranslation()
  const [isPicking, setIsPicking] = useState(false)
  const mode = getUploadMode()
  const limit = uploadLimits.remaining || MAX_PICKED

  function take(files: readonly PickedFile[]) {
    // Those of the last pick would seem to be about this one.
    clearRefusals()
    const verdicts = checkFiles(files, limit, t)
    let hasRefused = false
    for (const { file, refusal } of verdicts) {
      logFile(file, files.length)
      if (!refusal) continue
      rejectFile(refusal.text, file.width && !isVideo(file) ? file.path : undefined)
      if (refusal.reason === 'too_small') logTooSmall(file)
      if (!hasRefused) onReject?.()
      hasRefused = true
    }
    const accepted = verdicts.flatMap(({ file, refusal }) => (refusal ? [] : file))
    if (accepted.length) {
      acceptFiles(accepted, meta)
      onAccept?.({ uploadCount: accepted.length })
    }
    onComplete?.()
  }

  async function pick(kind: Exclude<typeof mode, 'none'>) {
    setIsPicking(true)
    const files = await pickMedia({ kind, limit }).catch(() => 'failed' as const)
    setIsPicking(false)
    if (files === 'failed') onFailure()
    else if (files === 'denied') offerSettings(t)
    else if (files.length) {
      take(files)
      return logPick('upload_process', 'native_picker', files.length)
    }
    onComplete?.()
  }

  function takeShared() {
    const files = pendingUploads.filter(({ approved }) => approved).map(toPickedFile)
    removePendingUploads()
    if (!files.length) return
    take(files)
    logPick('shareext_upload_process', 'shareext', files.length)
  }

  const handlePress = () => {
    if (!isSignedIn) signInPrompt(meta)
    else if (pendingUploads.length) takeShared()
    else if (mode !== 'none') pick(mode)
  }
  return (
    <TextButton
      labelAdjustFontSizeToFit
      iconSize="default"
      iconColor={colors.white}
      {...props}
      label={title}
      labelSuffix={suffix}
      size={size}
      variant={variant}
      disabled={disabled || mode === 'none'}
      loading={isPicking}
      onPress={handlePress}
    />
  )
}

const toPickedFile = ({ url, filename, mimeType, width, height }: SharedFile): PickedFile => ({
  path: url,
  filename,
  sourceURL: url,
  mime: mimeType,
  width,
  height,
})

const offerSettings = (t: Translate) =>
  showDialog(t('upload.permission_title'), t('upload.permission_info_remind'), [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t('common.open_settings'), onPress: () => void Linking.openSettings() },
  ])

const logFile = (file: PickedFile, value: number) =>
  logToSnowplow({
    category: 'media_upload_added',
    action: fileSize(file.size, { withSuffix: false }),
    label: `${file.width}x${file.height}`,
    property: isVideo(file) ? 'video' : 'photo',
    value,
  })

const logTooSmall = ({ width, height }: PickedFile) =>
  logToSnowplow({
    category: 'media_upload_added_error',
    action: 'min_resolution',
    label: `${width}x${height}`,
    property: 'photo',
  })

const logPick = (name: string, property: string, value: number) =>
  trackEvent({ name, category: 'pre_upload', action: 'process', property, value })

export default connectMediaUpload(UploadButton)
