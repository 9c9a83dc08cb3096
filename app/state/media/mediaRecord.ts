import type { Placeholder } from '../../core/actions'
import type { Id, Medium, MediumAttributes, Photo, ReactionType, Tag, Video } from '../../core/api'
import { RGBtoHex } from '../../core/hex'

type Attributes = Omit<
  MediumAttributes,
  'user' | 'tags' | 'status' | 'reactions' | 'image' | 'video' | 'main_color'
>
type Certain = 'width' | 'height' | 'pending' | 'liked'

/** A photo or video as the app holds it. While its file is uploaded, only the certain fields are there. */
export type MediaRecord = Readonly<
  Pick<Attributes, Certain> & Partial<Omit<Attributes, Certain>>
> & {
  /** The author; null when unknown. */
  readonly user: Id | null
  readonly tags: readonly Tag[]
  readonly status: MediumAttributes['status'] | 'uploading'
  readonly reactions?: Readonly<Partial<MediumAttributes['reactions']>>
  readonly meta: NonNullable<Medium['meta']>
  /** Photos only: the main colour, such as "#969696". */
  readonly color?: string
  readonly image?: Readonly<Partial<Photo['image']>>
  readonly video?: Readonly<Partial<Video['video']>>
  /** Counted by `choose`. */
  readonly choices?: number
}

export type ReactionCount = MediumAttributes['reactions'][ReactionType]

/**
 * Lays what was loaded over what is held. Some answers lack renditions, sizes or the author: those that came
 * earlier stay.
 */
export function toMediaRecord(loaded: Medium | Placeholder, held?: MediaRecord): MediaRecord {
  const { user, tags, main_color, image, video, ...attributes } = loaded.attributes
  const { width, height } = attributes.width || !held ? attributes : held
  const record = {
    ...held,
    ...attributes,
    width,
    height,
    user: user?.id ?? held?.user ?? null,
    tags: tags ?? held?.tags ?? [],
    meta: ('meta' in loaded && loaded.meta) || {},
  }
  if (video) return { ...record, video: mergeVideo(video, held?.video) }
  return {
    ...record,
    image: { ...held?.image, ...image },
    color: main_color ? RGBtoHex(...main_color) : held?.color,
  }
}

/** Until the service has made a thumbnail, the one of the uploaded file stands in. */
function mergeVideo(video: NonNullable<MediaRecord['video']>, held: MediaRecord['video']) {
  const thumbnail = video.thumbnail?.medium ? video.thumbnail : held?.thumbnail
  return { ...held, ...video, thumbnail }
}
