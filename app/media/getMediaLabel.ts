import type { Translate } from '../core/texts/translation'
import type { MediaRecord } from '../state/media/mediaRecord'

/** What screen readers call a medium. Many media have no title. */
export const getMediaLabel = (media: MediaRecord, t: Translate) =>
  media.title || t(media.video ? 'common.video' : 'common.photo')
