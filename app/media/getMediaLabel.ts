import type { Translate } from '../core/texts/translation'
import type { MediaRecord } from '../state/media/mediaRecord'

/** Names a medium to those who don't see it. Many have no title. */
export const getMediaLabel = (media: MediaRecord, t: Translate) =>
  media.title || t(media.video ? 'common.video' : 'common.photo')
