/*
 * Connects a component to the store for one medium, found by the `id` prop. State comes in as the
 * record, its download progress and the remembered custom size; the action creators send
 * downloads, shares and changed settings back.
 */
import {
  type Action,
  forgetDownload,
  MEDIA_DOWNLOAD,
  MEDIA_SHARE,
  SETTINGS_CHANGE,
  type ShareTarget,
} from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { connect } from '../../state/connect'
import { getDownloadedFile, getDownloadProgress } from '../../state/media/downloads'
import { getMediaById } from '../../state/media/media'
import { getSetting } from '../../state/settings'

type Download = Action<typeof MEDIA_DOWNLOAD>

/**
 * The custom sides are kept in the settings as texts. A missing one becomes an empty text, which
 * is what the input fields and `CustomSize` expect.
 */
const mapState = (state: AppState, { id }: { id: Id }) => ({
  media: getMediaById(state, id),
  progress: getDownloadProgress(state, id),
  isDownloaded: Boolean(getDownloadedFile(state, id)),
  customWidth: getSetting(state, 'downloadWidth') ?? '',
  customHeight: getSetting(state, 'downloadHeight') ?? '',
})

/** For everything that saves the medium `id` on the device, or hands it to another app. */
export const connectMediaDownload = connect(mapState, {
  // `onComplete` travels inside the action, so whoever handles the download can tell the caller
  // how it ended.
  downloadMedia: (id: Id, meta: Download['meta'], onComplete: Download['onComplete']) =>
    ({ type: MEDIA_DOWNLOAD, id, meta, onComplete }) as const,
  shareMedia: (id: Id, platform?: ShareTarget) => ({ type: MEDIA_SHARE, id, platform }) as const,
  removeDownloadHistory: forgetDownload,
  // Only the two settings that `mapState` reads can be changed through this.
  changeField: (field: 'downloadWidth' | 'downloadHeight', value: string) =>
    ({ type: SETTINGS_CHANGE, field, value }) as const,
})
