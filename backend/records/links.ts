import type { MediumRecord, UserRecord } from '../world/world'
import type { Viewer } from './viewer'

/** A picture of the medium: the photo itself, or a still of the video. `size` is made of `w` and `h`. */
export const pictureOf = ({ origin }: Viewer, { id }: MediumRecord, size = '') =>
  `${origin}/files/pictures/${id}.jpg${size && `?${size}`}`

export function avatarOf({ origin }: Viewer, { avatar }: UserRecord) {
  const file = `${origin}/files/avatars/${avatar}.jpg`
  return avatar ? { small: `${file}?w=80&h=80`, medium: `${file}?w=200&h=200` } : null
}

/** For places that always show a face; people without an avatar share a placeholder. */
export const faceOf = (viewer: Viewer, user?: UserRecord) =>
  (user && avatarOf(viewer, user)?.medium) ?? `${viewer.origin}/files/avatars/nobody.png`
