import type { MediaRecord } from '../state/media/mediaRecord'

/** The address of a photo, or of a clip's still. */
export const getCoverUri = ({ image, video }: Partial<MediaRecord> = {}) =>
  video ? video.thumbnail?.medium : (image?.fixed_width_medium ?? image?.medium)
