import { type Action, alertError, alertSuccess, MEDIA_SHARE } from '../../core/actions'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { getApiUrl, getFacebookAppId } from '../../core/config'
import { ofType, type Stream } from '../../core/stream'
import { t } from '../../core/texts/translation'
import { getMediaLink, getUserLink } from '../../core/webLinks'
import { hasSavedFile } from '../../platform/savedFiles'
import { share, shareFile, shareFileTo } from '../../platform/share'
import type { SharedFile, Story } from '../../platform/share.types'
import { setWallpaper } from '../../platform/wallpaper'
import type { AppState } from '../../state'
import { getDownloadedFile } from '../../state/media/downloads'
import { getMediaById } from '../../state/media/media'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { getUserById } from '../../state/users/users'
import { askForReview, getDownloadName } from './downloads'

/** Hands media to other apps: the saved file where there is one, else the link to its page. */
const sharingStream: Stream = (actionStream, { getState, dispatch }) => {
  async function onShare({ id, platform, onMissing }: Action<typeof MEDIA_SHARE>) {
    const media = getMediaById(getState(), id)
    if (!media) return
    if (platform === 'link') return shareLink(id, media)
    const address = await findFile(id, onMissing)
    if (!address) return shareLink(id, media)
    if (platform === 'wallpaper') return changeWallpaper(address)

    const file: SharedFile = {
      address,
      name: getDownloadName(id, media),
      title: media.title,
      type: media.image ? 'image/jpeg' : 'video/mp4',
    }
    try {
      if (platform) await shareFileTo(platform, file, createStory(getState(), id, media))
      else if ((await shareFile(file)) === 'shared') askForReview(getState())
    } catch {
      // The app isn't there, or this device can't share files.
      return shareLink(id, media)
    }
  }

  async function findFile(id: Id, onMissing?: () => Promise<void>): Promise<string | undefined> {
    const address = getDownloadedFile(getState(), id)
    if (!address) return
    if (await hasSavedFile(address)) return address
    if (!onMissing) return
    await onMissing()
    return findFile(id)
  }

  async function shareLink(id: Id, media: MediaRecord) {
    const result = await share({ url: getMediaLink(id, media), title: media.title }).catch(
      () => null,
    )
    if (result === 'copied') dispatch(alertSuccess('media', t('download.action_copylink_done')))
    if (!result) dispatch(alertError('media', t('streams.search.sorry_error')))
  }

  async function changeWallpaper(address: string) {
    const isSet = await setWallpaper(address).catch(() => false)
    dispatch(
      isSet
        ? alertSuccess('media', t('streams.media.wallpaper_updated'))
        : alertError('media', t('streams.media.wallpaper_failed')),
    )
  }

  actionStream.pipe(ofType(MEDIA_SHARE)).subscribe(onShare)
}

const createStory = (state: AppState, id: Id, media: MediaRecord): Story => ({
  appId: getFacebookAppId() ?? '',
  stickerImage: getSticker(getCaption(state, media)),
  backgroundTopColor: colors.green,
  backgroundBottomColor: '#fefefe',
  attributionURL: getMediaLink(id, media),
})

/** The image service draws the text, white and with a shadow. */
const getSticker = (text: string) =>
  `${getApiUrl()}/~text?fm=png&txt-size=26&w=800&txt-font=sans-serif,bold&txt=${encodeURIComponent(text)}&txt-pad=0&bg=transparent&txt-color=fff&txt-fit=max&txt-shad=5`

function getCaption(state: AppState, { image, user }: MediaRecord) {
  const author = getUserById(state, user)
  if (!author) return t(image ? 'streams.media.share_gen_photo' : 'streams.media.share_gen_video')
  return t(image ? 'streams.media.share_msg_photo' : 'streams.media.share_msg_video', {
    first_name: author.first_name,
    last_name: author.last_name && ` ${author.last_name}`,
    url: toReadable(getUserLink(author)),
  })
}

/** "https://www.example.org/@ada" is drawn as "Example.org/@ada". */
const toReadable = (link: string) =>
  decodeURI(link).replace(/^https:\/\/www\.(.)/, (_, letter: string) => letter.toUpperCase())

export default sharingStream
