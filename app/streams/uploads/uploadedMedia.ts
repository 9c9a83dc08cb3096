/*
 * Builds what the app shows, reports and logs around an upload. A picked file becomes a media
 * object for display, and the details entered for it become the body of a report to the service.
 * The state also decides which prompt follows an upload, and it feeds the analytics events about
 * details and removals. Nothing here dispatches: callers get plain values back, or an event is
 * tracked.
 */
import { pick } from 'es-toolkit'
import type { PickedFile, Placeholder, ToggleId } from '../../core/actions'
import { trackEvent } from '../../core/analytics/track'
import type { Id } from '../../core/api'
import { getPostUploadCTADisplay } from '../../core/config'
import { fileSize } from '../../core/texts/numbers'
import { getFileName } from '../../platform/fileName'
import type { AppState } from '../../state'
import { getCommunityById, hasFeed } from '../../state/community/communityDetails'
import { getMediaById } from '../../state/media/media'
import { getUploadMeta, getUploadStatus } from '../../state/uploads/uploads'

type Facts = { id: Id; status?: 'uploading' | 'uploaded'; user?: { id: Id } | null }

/** Shows the file itself until the service has made its renditions. */
export function createMediaObj(
  file: PickedFile,
  { id, status = 'uploaded', user = null }: Facts,
): Placeholder {
  const { path, mime, width, height } = file
  // The one local path serves for every size, so a view finds the file whichever size it asks for.
  // A video uses it as its thumbnail as well.
  const sizes = { small: path, medium: path, large: path }
  const isVideo = mime.includes('video')
  return {
    id,
    attributes: {
      ...(isVideo
        ? { video: { src: path, download: null, thumbnail: sizes } }
        : { image: { preview: path, ...sizes, download: null } }),
      main_color: [150, 150, 150],
      width,
      height,
      tags: [],
      original_filename: getFileName(file),
      status,
      pending: true,
      liked: false,
      user,
    },
  }
}

/** What the service is told when a file has arrived. */
export function getReport(state: AppState, id: Id, { width, height }: PickedFile) {
  const { tags, title, challenges, location } = getUploadMeta(state, id)
  // Spreading a false value, 0 or undefined adds nothing, so empty details are left out of the
  // report. The title is different: only undefined leaves it out, while null or blanks are sent as
  // '', and ' Sunset ' as 'Sunset'.
  return {
    ...(tags.length && { tags }),
    ...(title !== undefined && { title: title?.trim() ?? '' }),
    ...(challenges.length && { challenge_ids: challenges }),
    ...(location && {
      location: pick(location, [
        'google_place_id',
        'longitude',
        'latitude',
        'city',
        'state_code',
        'country',
      ]),
    }),
    height,
    width,
    id,
  }
}

/** The first upload is celebrated; later ones can be shown to the community. */
export function getPrompt(state: AppState): ToggleId | undefined {
  // The count must not include the new upload yet, as 0 stands for the first one. A
  // `total_results` of 0 is used as it is; only null or undefined falls back to the profile's
  // count.
  const count = state.myMedia.pagination.total_results ?? state.me.attributes.media_count
  if (count === 0) return 'hasuploaded'
  const community = getCommunityById(state, state.settings.myCommunityId)
  const isAsked = community && hasFeed(community) && getPostUploadCTADisplay()
  return isAsked ? 'communityfeedprompt' : undefined
}

/**
 * Media that the state does not hold counts as a photo.
 */
const kindOf = (state: AppState, id: Id) => (getMediaById(state, id)?.video ? 'video' : 'photo')

/** Which details people add to their uploads. */
export function logDetails(state: AppState) {
  // Each upload gets its own event, but `value` is the number of all: three uploads send three
  // events with the value 3.
  const ids = Object.keys(state.uploads.statusById)
  for (const id of ids) {
    const { title, tags, location, challenges } = getUploadMeta(state, id)
    const details = { title, tags: tags.length, location, challenge: challenges.length }
    // Names with an empty value or a count of 0 drop out: a title and two tags without location or
    // challenge give 'title, tags'.
    trackEvent({
      category: 'upload',
      action: Object.entries(details)
        .flatMap(([name, value]) => (value ? name : []))
        .join(', '),
      label: state.auth?.id ?? '',
      property: kindOf(state, id),
      value: ids.length,
    })
  }
}

/**
 * Call this while the upload is still in the state, since its size, dimensions and kind are all
 * read from there.
 */
export function logRemoval(state: AppState, id: Id) {
  const { width, height } = getMediaById(state, id) ?? {}
  trackEvent({
    category: 'media_upload_removed',
    action: fileSize(getUploadStatus(state, id)?.size, { withSuffix: false }) || 'unknown',
    label: `${width}x${height}`,
    property: kindOf(state, id),
  })
}
