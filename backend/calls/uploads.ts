/*
 * Takes in uploads in two steps. The first call checks the user's rights and hands out a target
 * and a new medium id for each file; once the files are sent, the second call reports those ids,
 * and each report becomes a medium in the world. The id is the link between the steps, and it also
 * makes a repeated report harmless.
 */
import type { UploadTarget } from '../../app/core/api'
import { enter } from '../acts'
import { invalid } from '../answer'
import { isRecord } from '../body'
import { type Routes, type SignedCall, signedIn, text, texts } from '../call'
import { createTarget, readPicture, takeSent } from '../files/uploads'
import { isConfirmed, uploadsLeft } from '../records/user'
import type { MediumRecord, Place } from '../world/world'
import { readTags } from './tags'

export const uploads: Routes = {
  'POST /api/v2/uploads/url': signedIn(handOutTargets),
  'POST /api/v3/uploads/success': signedIn(async (call) => {
    const media = Array.isArray(call.body['media']) ? call.body['media'].filter(isRecord) : []
    if (!media.length) throw invalid('Which file was sent?')
    // One after the other: if a report fails, those before it stay stored, and a repeated call
    // skips them by their ids.
    for (const report of media) await takeIn(call, report)
  }),
}

/**
 * Takes full types and bare endings in any case, such as "video/mp4" or "MOV". Whatever doesn't
 * match is handled as a photo.
 */
const VIDEOS = /^(video\/)?(mp4|mov|quicktime|m4v|webm)$/i

/** One target for each file, in the same order. */
function handOutTargets(call: SignedCall): UploadTarget[] {
  const { me, world, body } = call
  const types = texts(body['file_types'])
  if (!types.length) throw invalid('Which files do you want to upload?')
  if (!isConfirmed(me)) throw invalid('Please confirm your e-mail address before you upload.')
  // The limit applies to the whole batch: with two uploads left, a request for three files gets no
  // target at all.
  if (uploadsLeft(me) < types.length) throw invalid("You have reached today's upload limit.")
  return types.map((type) => {
    const id = world.newId('medium')
    return { ...createTarget(call, id, VIDEOS.test(type) ? 'video' : 'photo'), medium_id: id }
  })
}

/** Creates a medium from an uploaded file. The app repeats this call if it got no answer, so a known id is skipped. */
async function takeIn(call: SignedCall, report: Readonly<Record<string, unknown>>) {
  const { world, me, service } = call
  const id = text(report['id'])
  const { file, filename, kind } = takeSent(call, id)
  if (world.media.has(id)) return

  // A photo is measured from its file. For a video, the size comes from the app's report and the
  // colour is a neutral grey.
  const look =
    kind === 'photo'
      ? await readPicture(file)
      : { width: points(report['width']), height: points(report['height']), color: NEUTRAL }
  // One time for all three uses below, so that the review period, given in seconds, counts exactly
  // from `createdAt`.
  const now = Date.now()
  const medium: MediumRecord = {
    id,
    userId: me.id,
    kind,
    title: text(report['title']),
    tags: readTags(report['tags']),
    createdAt: now,
    approvedAt: now + service.settings.review * 1000,
    starred: false,
    views: 0,
    downloads: 0,
    ...look,
    source: file,
    uploaded: { filename },
    place: readPlace(report['location']),
  }
  world.media.set(id, medium)
  me.uploads.push(now)
  enter(world, me, medium, texts(report['challenge_ids']))
}

/** The longer side of the largest videos that phones make, in pixels. */
const MAX_SIDE = 8192
const NEUTRAL = [128, 128, 128] as const

/**
 * Rounds before it checks: 1079.6 becomes 1080, while 0.4 becomes 0 and is refused. A value that
 * isn't a number turns into NaN, fails both comparisons and is refused as well.
 */
function points(value: unknown) {
  const count = Math.round(Number(value))
  if (count > 0 && count <= MAX_SIDE) return count
  throw invalid('How large is the video?')
}

/**
 * The place is optional, so unusable coordinates give a medium without a place and don't fail the
 * upload.
 */
function readPlace(value: unknown): Place | undefined {
  if (!isRecord(value)) return undefined
  const { latitude, longitude, city, country } = value
  if (typeof latitude !== 'number' || typeof longitude !== 'number') return undefined
  // Leaves out an empty part, so that a place with only a country has no stray comma.
  const name = [text(city), text(country)].filter(Boolean).join(', ')
  return { name, latitude, longitude }
}
