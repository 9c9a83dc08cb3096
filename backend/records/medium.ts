/*
 * Turns stored media into the answers that the app shows, as seen by one viewer.
 * `mediumAttributes` is the core: it adds the author, the viewer's own likes, reactions and
 * collections, and then the links for a photo or a video. Links are only put together as text
 * here; no file is opened. Details such as camera, place and duration form a separate answer that
 * does not depend on the viewer.
 */
import type {
  Medium,
  MediumAttributes,
  MediumDetails,
  Photo,
  ReactionType,
  Video,
} from '../../app/core/api'
import { sizesOfClip } from '../files/clips'
import { findSample } from '../world/samples'
import { isApproved, type MediumRecord, type UserRecord } from '../world/world'
import { pictureOf } from './links'
import { flatUser } from './user'
import { slugOf, type Viewer } from './viewer'

function photoOf(viewer: Viewer, medium: MediumRecord): Photo {
  // Taken apart so that the answer holds an array of its own and not the one in the record.
  const [red, green, blue] = medium.color
  // Each size names one side only, so that the picture keeps its aspect ratio; the download link
  // names none.
  return {
    main_color: [red, green, blue],
    image: {
      small: pictureOf(viewer, medium, 'h=160'),
      medium: pictureOf(viewer, medium, 'h=350'),
      large: pictureOf(viewer, medium, 'h=900'),
      fixed_width_medium: pictureOf(viewer, medium, 'w=400'),
      fixed_width_large: pictureOf(viewer, medium, 'w=1200'),
      download_link: pictureOf(viewer, medium),
    },
  }
}

function videoOf(viewer: Viewer, medium: MediumRecord): Video {
  // The suffix goes between id and extension: `-preview` for medium 12 ends in `12-preview.mp4`.
  const link = (size: string) => `${viewer.origin}/files/videos/${medium.id}${size}.mp4`
  // An uploaded video has no separate preview link, so its preview is the video itself.
  return {
    video: {
      src: link(''),
      preview_src: link(medium.uploaded ? '' : '-preview'),
      thumbnail: {
        small: pictureOf(viewer, medium, 'w=200'),
        medium: pictureOf(viewer, medium, 'w=400'),
        large: pictureOf(viewer, medium, 'w=960'),
      },
      download_link: link(''),
      video_files: sizesOfClip(medium).map(({ width, height, suffix }) => ({
        width,
        height,
        download_link: link(suffix),
      })),
    },
  }
}

export function mediumAttributes(viewer: Viewer, medium: MediumRecord): MediumAttributes {
  const { world, me } = viewer
  const { id, title, width, height, tags, starred, uploaded } = medium
  const approved = isApproved(medium)
  const author = flatUser(viewer, authorOf(viewer, medium))
  // Without a signed-in viewer nothing counts as reacted, but the totals are still given.
  const reaction = (type: ReactionType) => ({
    reacted: me ? world.reactions[type].has(me.id, id) : false,
    count: world.reactions[type].to(id).length,
  })
  // `collection_ids` names only collections of the viewer, so nobody learns from it who else has
  // collected the medium. The links come last and differ by kind: `main_color` and `image` for a
  // photo, `video` otherwise.
  return {
    title,
    slug: slugOf(title),
    width,
    height,
    user: author,
    tags: [...tags],
    status: approved ? 'approved' : 'uploaded',
    pending: !approved,
    starred,
    liked: me ? world.likes.has(me.id, id) : false,
    reactions: {
      technical: reaction('technical'),
      emotional: reaction('emotional'),
      stylistic: reaction('stylistic'),
    },
    collection_ids: world.collected
      .to(id)
      .filter((collection) => me && world.collections.get(collection)?.userId === me.id),
    donate_url: author.donate_url,
    ...(uploaded && { original_filename: uploaded.filename }),
    ...(medium.kind === 'photo' ? photoOf(viewer, medium) : videoOf(viewer, medium)),
  }
}

/** Approved media are there for all; the others only for their author. */
export const isVisible = ({ me }: Viewer, medium: MediumRecord) =>
  isApproved(medium) || medium.userId === me?.id

/** Chosen by the editors. */
export const isFeatured = (medium: MediumRecord) => medium.starred && isApproved(medium)

/**
 * Authors may delete their media even while these are pending, but nobody can react before the
 * approval.
 */
export const showMedium = (viewer: Viewer, medium: MediumRecord): Medium => ({
  id: medium.id,
  type: 'media',
  attributes: mediumAttributes(viewer, medium),
  meta: { policy: { can_react: isApproved(medium), delete: medium.userId === viewer.me?.id } },
})

/**
 * A medium must not outlive its user: one without an author makes the whole answer fail, so
 * whoever removes a user has to remove their media too.
 */
function authorOf({ world }: Viewer, { id, userId }: MediumRecord): UserRecord {
  const author = world.users.get(userId)
  if (!author) throw new Error(`Medium ${id} has no author.`)
  return author
}

export function showDetails(medium: MediumRecord): MediumDetails {
  const { id, camera, place } = medium
  return {
    id,
    type: 'media_details',
    attributes: {
      ...(medium.kind === 'video' && durationOf(medium)),
      ...camera,
      ...(place && {
        location: place.name,
        latitude: place.latitude,
        longitude: place.longitude,
      }),
    },
  }
}

/**
 * The length is known from the sample that the medium was made from. Without a sample or a
 * duration both fields are left out, so `fps` is never sent alone.
 */
function durationOf({ source }: MediumRecord) {
  const { duration, fps } = findSample('video', source) ?? {}
  return duration ? { duration, fps } : {}
}
