/*
 * Shows one of three views in a single modal: the share menu, the size chooser, or the thanks
 * after a download. `isDownloaded` decides first and `isSelecting` second, so a finished download
 * changes the view through the props, without a call from here. Saving and sharing a file both run
 * through the same `useDownload`, with the current size selection, while sharing a link skips the
 * download.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { ShareTarget } from '../../core/actions'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { canShare } from '../../platform/share'
import type { Progress } from '../../state/media/downloads'
import { isLandscape } from '../../state/window'
import { TextButton } from '../../ui/buttons/TextButton'
import { CloseBar } from '../../ui/modals/CloseBar'
import { ModalView } from '../../ui/modals/ModalView'
import type { SheetHandle } from '../../ui/modals/Sheet.types'
import { units } from '../../ui/theme/units'
import { CopyLink } from './CopyLink'
import { connectMediaDownload } from './connectMediaDownload'
import { DownloadControl } from './DownloadControl'
import DownloadThanks from './DownloadThanks'
import { getFirstChoice } from './downloadSizes'
import { MediaAlerts } from './MediaAlerts'
import { ShareMenu } from './ShareMenu'
import { SizeChooser } from './SizeChooser'
import { type Downloadable, useDownload } from './useDownload'
import { useSavePermission } from './useSavePermission'

type Props = Downloadable & {
  progress?: Progress
  isDownloaded: boolean
  customWidth: string
  customHeight: string
  shareMedia: (id: Id, platform?: ShareTarget) => void
  removeDownloadHistory: (id: Id) => void
  changeField: (field: 'downloadWidth' | 'downloadHeight', value: string) => void
  onClose: () => void
}

/** Takes a photo or video out of the app: as a file in a chosen size, as a link, or into another app. */
export function DownloadSheet({
  progress,
  isDownloaded,
  customWidth,
  customHeight,
  shareMedia,
  removeDownloadHistory,
  changeField,
  onClose,
  ...medium
}: Props) {
  const t = useTranslation()
  const { id, media } = medium
  const isOnSide = useSelector(isLandscape)
  const canSave = useSavePermission()
  const [isSelecting, setIsSelecting] = useState(false)
  // Stays undefined until a size is picked. Until then the selection is worked out anew from
  // `media` at each render, so it follows a record that arrives or changes later.
  const [choice, setChoice] = useState<string>()
  const selection = choice ?? getFirstChoice(media)
  // 'file' stands for a share without a target, where the system asks for one: `handleShare()`
  // sets 'file', `handleShare('wallpaper')` sets 'wallpaper'. Undefined means that no share is
  // waiting.
  const [waiting, setWaiting] = useState<ShareTarget | 'file'>()
  const custom = { width: customWidth, height: customHeight }
  const { download, isWorking } = useDownload(medium, selection, custom)
  const sheet = useRef<SheetHandle>(null)
  // A ref, because `handleShare` reads it after an `await`: a value from the render would still be
  // the one from the time of the press.
  const isOpen = useIsMounted()
  // Must stay below the hooks, which React needs in the same number and order at each render,
  // whether or not there is a record.
  if (!media) return null

  /** Other apps only take files that are on the device, so the medium is downloaded first. */
  const handleShare = async (target?: ShareTarget) => {
    // Set before the download, so that the menu can mark the waiting target, and cleared before
    // the share begins, whether or not the file was saved.
    setWaiting(target ?? 'file')
    const isSaved = await download({ sharing: true })
    setWaiting(undefined)
    // If the sheet was closed meanwhile, nothing is shared.
    if (isSaved && isOpen.current) shareMedia(id, target)
  }

  // `isSelecting` isn't reset by a download. If the file was saved from the chooser and
  // `isDownloaded` turns false again after `removeDownloadHistory`, the chooser reappears with the
  // earlier choice.
  const drawView = () => {
    if (isDownloaded) {
      return (
        <>
          {media.user && <DownloadThanks id={media.user} mediaId={id} media={media} />}
          <MediaAlerts />
          <View style={isOnSide ? styles.row : styles.column}>
            <TextButton
              fullWidth
              leftText
              variant="primary"
              icon="refresh"
              label={t(media.video ? 'download.action_video_again' : 'download.action_image_again')}
              wrapStyle={isOnSide && styles.wide}
              onPress={() => removeDownloadHistory(id)}
            />
            {!canShare('app') && (
              <CopyLink id={id} media={media} style={isOnSide && styles.narrow} />
            )}
          </View>
        </>
      )
    }
    if (isSelecting) {
      return (
        <>
          <SizeChooser
            media={media}
            selection={selection}
            custom={custom}
            isLandscape={isOnSide}
            onSelect={setChoice}
            onCustomChange={(side, text) =>
              changeField(side === 'width' ? 'downloadWidth' : 'downloadHeight', text)
            }
            onBack={() => setIsSelecting(false)}
          />
          <MediaAlerts />
          <DownloadControl
            progress={progress}
            isVideo={Boolean(media.video)}
            isWorking={isWorking}
            onPress={() => void download()}
          />
        </>
      )
    }
    // `onDownload` only opens the chooser here; the file is fetched when `DownloadControl` is
    // pressed there.
    return (
      <ShareMenu
        id={id}
        media={media}
        canSave={canSave}
        isLandscape={isOnSide}
        isWorking={isWorking}
        waiting={waiting}
        onDownload={() => setIsSelecting(true)}
        onShare={handleShare}
        onShareLink={() => shareMedia(id, 'link')}
      />
    )
  }

  // `isOpen` is fixed, so the sheet is open as long as it is mounted. The bar closes it through
  // the handle instead of calling `onClose`, which leaves that call to `ModalView`.
  return (
    <ModalView
      coverScreen
      isOpen
      label={t('common.download')}
      getModal={sheet}
      onClose={onClose}
      style={styles.sheet}
    >
      <CloseBar
        // Hidden from screen readers and keyboards: the backdrop is a button that does the same.
        aria-hidden
        focusable={false}
        color={colors.neutral600}
        onPress={() => sheet.current?.close()}
      />
      {drawView()}
    </ModalView>
  )
}

/**
 * Tells callbacks that outlast the component whether it is still there. The flag is set in the
 * effect and not just as the first value, because React's Strict Mode runs the cleanup and then
 * the effect again in development, and the flag would otherwise stay false.
 */
function useIsMounted() {
  const isMounted = useRef(false)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])
  return isMounted
}

export default connectMediaDownload(DownloadSheet)

const { spacing } = units

/**
 * On its side, the sheet puts both buttons in one row at 3 to 2: if 500 points are left after the
 * gap, they get 300 and 200. Upright, neither flex style is applied.
 */
const styles = StyleSheet.create({
  sheet: {
    justifyContent: 'flex-start',
    gap: spacing,
    maxWidth: 560,
    minHeight: 0,
    height: 'auto',
    paddingTop: 0,
    paddingBottom: units.modalPaddingHorizontal,
  },
  column: { gap: spacing },
  row: { flexDirection: 'row', gap: spacing },
  wide: { flex: 3 },
  narrow: { flex: 2 },
})
