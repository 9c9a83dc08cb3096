/*
 * Lists the ways out of the app for a medium, and shows only those that the platform and the kind
 * of medium allow. The checks by `canShare` and `canSetWallpaper` pick the entries; the work
 * itself is left to the callbacks of the owner. A press on an app takes a detour through
 * `handleApp`, which reports it and may stop the share if the app has to be installed first.
 */
import type { ShareTarget } from '../../core/actions'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { openStore } from '../../platform/appStore'
import { isAppInstalled, wakeForVideo } from '../../platform/installedApps'
import { canShare } from '../../platform/share'
import type { ShareApp } from '../../platform/share.types'
import { canSetWallpaper } from '../../platform/wallpaper'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { TextButton, type TextButtonProps } from '../../ui/buttons/TextButton'
import { CopyLink } from './CopyLink'
import { MediaAlerts } from './MediaAlerts'
import { ShareTargets } from './ShareTargets'
import { reportShare } from './shareReports'

type Props = {
  id: Id
  media: MediaRecord
  canSave: boolean
  isLandscape: boolean
  isWorking: boolean
  /** The target that waits for the downloaded file. */
  waiting?: ShareTarget | 'file'
  onDownload: () => void
  /** Without a target, the system asks for one. */
  onShare: (target?: ShareTarget) => void
  onShareLink: () => void
}

/** All that can be done with a medium outside the app. */
export function ShareMenu({
  id,
  media,
  waiting,
  isWorking,
  onShare,
  onShareLink,
  ...props
}: Props) {
  const t = useTranslation()
  const isVideo = Boolean(media.video)
  const hasApps = canShare('app')
  const offersWallpaper = canSetWallpaper && !isVideo

  // The share is reported as soon as the app is chosen, so a press that ends in the store counts
  // too. Only 'plimo' needs preparing; other apps go on to `onShare` directly.
  const handleApp = async (app: ShareApp) => {
    reportShare(app, id, media)
    if (app === 'plimo' && !(await preparePlimo(isVideo))) return
    onShare(app)
  }
  // With app targets, the copy button appears only upright and without a wallpaper entry, as for a
  // video. A photo that can become a wallpaper doesn't get it, nor does any medium on a device on
  // its side.
  return (
    <>
      {hasApps && (
        <ShareTargets
          isVideo={isVideo}
          waiting={waiting}
          onShare={handleApp}
          onShareLink={onShareLink}
        />
      )}
      <MediaAlerts />
      <Choice
        variant="primary"
        icon="download"
        iconColor={colors.white}
        label={t(isVideo ? 'download.action_video' : 'download.action_image')}
        disabled={!props.canSave}
        onPress={props.onDownload}
      />
      {offersWallpaper && !props.isLandscape && (
        <Choice
          icon="md-phone-portrait"
          label={t('download.action_wallpaper')}
          disabled={isWorking}
          onPress={() => onShare('wallpaper')}
        />
      )}
      {/* In a browser there is always room for this button. */}
      {(!hasApps || (!offersWallpaper && !props.isLandscape)) && <CopyLink id={id} media={media} />}
      {!hasApps && canShare('link') && (
        <Choice icon="share" label={t('common.share_link')} onPress={onShareLink} />
      )}
      {canShare('file') && (
        <Choice
          icon="share"
          label={t(waiting === 'file' ? 'download.action_progress_basic' : 'download.action_share')}
          disabled={waiting === 'file'}
          onPress={() => onShare()}
        />
      )}
    </>
  )
}

/**
 * The props are spread last, so each entry can replace these defaults, as the download entry does
 * with its variant and icon colour.
 */
const Choice = (props: TextButtonProps) => (
  <TextButton fullWidth leftText variant="outline" iconColor={colors.black} {...props} />
)

const PLIMO = 'plimoeditor://open'

/** If the app isn't installed, its page in the store is opened instead. */
async function preparePlimo(isVideo: boolean) {
  // The result says whether the share may go on. After the store was opened it is false, so
  // nothing is downloaded, and the member has to press again once the app is there.
  if (!(await isAppInstalled(PLIMO))) {
    await openStore({
      android: 'market://search?c=apps&q=Plimo',
      ios: 'itms-apps://search?term=Plimo',
    })
    return false
  }
  // Awaited, so that the share of a video starts only after this call has ended. Photos skip it.
  if (isVideo) await wakeForVideo(PLIMO)
  return true
}
