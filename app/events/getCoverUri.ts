import type { MediaRecord } from '../state/media/mediaRecord'

/** Of a clip, its still. */
export const getCoverUri = ({ image, video }: Partial<MediaRecord> = {}) =>
  video ? video.thumbnail?.medium : (image?.fixed_width_medium ?? image?.medium)
