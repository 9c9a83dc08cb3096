import { delay } from 'es-toolkit'
import { useCallback, useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { clearError, navigate } from '../core/actions'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { useBackPress } from '../core/navigation/focus'
import type { ScreenProps } from '../core/navigation/screen'
import { usePortraitLock } from '../core/navigation/usePortraitLock'
import { useTranslation } from '../core/texts/translation'
import type { AppState } from '../state'
import { isConnected } from '../state/network'
import { isUploading } from '../state/uploads/uploads'
import { TextButton } from '../ui/buttons/TextButton'
import { useSinglePress } from '../ui/buttons/useSinglePress'
import { Header } from '../ui/Header'
import { EmptyState } from '../ui/loading/EmptyState'
import { LeaveSheet } from '../ui/modals/LeaveSheet'
import { Spinner } from '../ui/Spinner'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { connectUploads, type UploadsProps } from './connectUploads'
import type { TagInputHandle } from './TagInput'
import { UploadDetails } from './UploadDetails'
import UploadErrors from './UploadErrors'
import { UploadLimitPrompt } from './UploadLimitPrompt'
import { UploadPictures } from './UploadPictures'
import { useFormScroll } from './useFormScroll'

/** How long the last picture takes to disappear, in milliseconds. The screen closes after that. */
const LEAVE_DELAY = 300
/** Milliseconds to look up a place that was picked just before the form is confirmed. */
const LOCATION_TIMEOUT = 3000
/** From this width on, the form stands beside the pictures. */
const WIDE = 700

/**
 * Where contributors describe what they upload, while it travels. A file that arrives meanwhile is held, and published
 * with its details once they confirm.
 */
export function UploadScreen({
  route,
  uploads,
  first,
  pending,
  isEditing,
  uploadLimits,
  width,
  onCancelUpload,
  onCancelWaiting,
  onClose,
}: ScreenProps & UploadsProps) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const isOnline = useSelector(isConnected)
  const [selected, select] = useSelection({ uploads, first, isEditing })
  const current = selected ?? (pending.length ? undefined : uploads[0])
  const [isAsking, setIsAsking] = useState(false)
  const tagInput = useRef<TagInputHandle>(null)
  /** Resolves to whether the place that was picked last could be looked up. Every other way out resets it. */
  const lastPlace = useRef<Promise<boolean>>(undefined)
  const [isLocating, setIsLocating] = useState(false)

  const isWide = width >= WIDE
  const isListed = uploads.length > 0
  const { max, remaining } = uploadLimits
  const isWithinLimit =
    max === undefined || remaining === undefined || (remaining > 0 && remaining >= uploads.length)

  const { scroll, raise, scrollToTop } = useFormScroll()
  const leaveFor = useCallback(
    (screen: 'Home' | 'Me') => {
      lastPlace.current = undefined
      onClose()
      setIsAsking(false)
      // The next visit begins at the top, with the pictures and the errors.
      scrollToTop()
      // The errors have been read, and must not lie over the next screen.
      dispatch(clearError('uploads'))
      dispatch(navigate(screen))
    },
    [dispatch, onClose, scrollToTop],
  )
  const goBack = useBackSteps({
    onAsk: useCallback(() => {
      lastPlace.current = undefined
      setIsAsking(true)
    }, []),
    onLeave: useCallback(() => leaveFor('Home'), [leaveFor]),
  })
  usePortraitLock()

  const handleSelect = (id: Id) => {
    tagInput.current?.submit()
    select(id)
  }
  // A double press would confirm the form though its place was not found.
  const handleConfirm = useSinglePress(async () => {
    tagInput.current?.submit()
    if (lastPlace.current) {
      setIsLocating(true)
      const isLocated = await Promise.race([lastPlace.current, delay(LOCATION_TIMEOUT)])
      setIsLocating(false)
      // The person has chosen another way out meanwhile.
      if (!lastPlace.current) return
      lastPlace.current = undefined
      // The field shows the error. With a second press, the form is confirmed without the place.
      if (isLocated === false) return
    }
    leaveFor('Me')
  })
  // The next upload takes the place of a deleted one.
  const handleDelete = useSinglePress(async (id: Id) => {
    onCancelUpload({ id })
    if (uploads.length > 1 || pending.length) return
    await delay(LEAVE_DELAY)
    leaveFor('Home')
  })
  const handleDeleteAll = async () => {
    setIsAsking(false)
    lastPlace.current = undefined
    for (const id of uploads) onCancelUpload({ id })
    onCancelWaiting()
    await delay(LEAVE_DELAY)
    leaveFor('Home')
  }

  return (
    <View style={styles.screen}>
      <Header
        clear
        matchStatusBar
        backIcon="chevronLeft"
        backSize={units.size.icon.large}
        onPressClose={goBack}
        backButtonStyle={styles.back}
        actionContent={
          <TextButton
            variant="black"
            size="small"
            label={t('upload.action_confirm')}
            disabled={!isWithinLimit || (!isListed && !pending.length)}
            loading={isLocating}
            onPress={handleConfirm}
            wrapStyle={styles.confirm}
          />
        }
      />
      <ScrollView
        {...scroll}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <UploadErrors displayInline style={styles.errors} />
        {isListed || pending.length ? (
          <View style={isWide && styles.columns}>
            <View style={isWide && styles.column}>
              <UploadPictures
                uploads={uploads}
                current={current}
                expected={Number(route.params?.['uploadCount']) || pending.length}
                onSelect={handleSelect}
                onDelete={handleDelete}
              />
            </View>
            <View style={[styles.details, isWide ? styles.column : styles.below]}>
              <UploadLimitPrompt uploadLimits={uploadLimits} uploadCount={uploads.length} />
              {current === undefined ? (
                <View style={styles.preparing}>
                  <Spinner />
                  <Text accessibilityLiveRegion="polite" style={styles.preparingText}>
                    {t(isOnline ? 'upload.waiting' : 'common.offline')}
                  </Text>
                </View>
              ) : (
                <UploadDetails
                  id={current}
                  uploads={uploads}
                  tagInput={tagInput}
                  onPlacePick={(isLocated) => {
                    lastPlace.current = isLocated
                  }}
                  onFieldFocus={isWide ? undefined : raise}
                />
              )}
            </View>
          </View>
        ) : (
          <EmptyState icon="uploadCloud" text={t('upload.no_uploads')} />
        )}
      </ScrollView>
      <LeaveSheet
        isOpen={isAsking}
        title={t('upload.cancel_upload.title')}
        text={t('upload.cancel_upload.message')}
        stayLabel={t('upload.cancel_upload.dismiss')}
        leaveLabel={t('upload.cancel_upload.action')}
        onStay={() => setIsAsking(false)}
        onLeave={handleDeleteAll}
      />
    </View>
  )
}

export default connectUploads(UploadScreen)

type Selection = Pick<UploadsProps, 'uploads' | 'first' | 'isEditing'>

/** Each visit begins with an upload that hasn't failed, and stays with it if it does while somebody describes it. */
function useSelection({ uploads, first, isEditing }: Selection) {
  const [selected, select] = useState<Id>()
  const isThere = selected !== undefined && uploads.includes(selected)
  const next = isEditing ? (isThere ? selected : first) : undefined
  if (next !== selected) select(next)
  return [next, select] as const
}

type Steps = { onAsk: () => void; onLeave: () => void }

/** While files are uploading, a step back asks for confirmation. Returns a function that does the same as that step. */
function useBackSteps({ onAsk, onLeave }: Steps) {
  const { getState } = useStore<AppState>()
  const goBack = useCallback(() => {
    if (isUploading(getState())) onAsk()
    else onLeave()
  }, [getState, onAsk, onLeave])
  useBackPress(goBack)
  return goBack
}

const { spacing } = units

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 1000,
    alignSelf: 'center',
    padding: 2 * spacing,
    paddingBottom: 2 * spacing + units.size.bottomInset,
  },
  back: { backgroundColor: colors.transparent },
  confirm: { marginRight: 2 * spacing },
  errors: { alignItems: 'center', marginBottom: spacing },
  columns: { flexDirection: 'row', gap: 4 * spacing },
  column: { flex: 1 },
  details: { gap: 2 * spacing },
  below: { marginTop: 2 * spacing },
  preparing: { alignItems: 'center', gap: 2 * spacing, paddingVertical: 4 * spacing },
  preparingText: { ...font.bodyMBold, color: colors.midGrey },
})
