/*
 * Serves pictures, avatars and videos by the names in their addresses. Pictures and avatars are
 * described as an original with size and focus, and `service.pictures` turns that and the wanted
 * size into the file to send. Videos are sent straight from their own file. A name that leads to
 * no record or file is answered as not found.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { Answer, invalid, notFound } from '../answer'
import type { Call, Routes } from '../call'
import { CENTRE, findSample, SAMPLES } from '../world/samples'
import type { MediumRecord } from '../world/world'
import { clipFile } from './clips'
import type { Original } from './pictures'

/** Pictures and videos. Whatever belongs to a medium has its id in the address. */
export const files: Routes = {
  'GET /files/pictures/:name': (call) => {
    const medium = call.world.media.get(call.params['name']?.replace(/\.jpg$/, '') ?? '')
    if (!medium) throw notFound()
    return picture(call, originalOf(call, medium), cacheControl(medium))
  },
  'GET /files/avatars/:name': (call) => {
    const name = call.params['name'] ?? ''
    const sample = findSample('avatar', name.replace(/\.jpg$/, ''))
    // Samples are looked up without the ending, uploaded avatars under the full name. A target
    // that has received no file yet counts as not found.
    const file = sample
      ? join(SAMPLES, 'avatars', `${sample.name}.jpg`)
      : call.service.targets.get(name)?.sent?.file
    if (!file) throw notFound()
    return picture(call, { file, width: 256, height: 256, focus: CENTRE })
  },
  'GET /files/videos/:name': ({ world, params }) => {
    // "12-small.mp4" gives the id 12 and the suffix "-small"; "12.mp4" leaves the suffix
    // undefined, which stands for the full clip.
    const [, id = '', suffix] = /^(\d+)(-\w+)?\.mp4$/.exec(params['name'] ?? '') ?? []
    const medium = world.media.get(id)
    const file = medium?.kind === 'video' && clipFile(medium, suffix)
    // The suffix comes from the address and may name a copy that doesn't exist, so the file is
    // checked on disk.
    if (!file || !existsSync(file)) throw notFound()
    return new Answer(200, { type: 'video/mp4', file }, cacheControl(medium))
  },
}

function originalOf({ service }: Call, medium: MediumRecord): Original {
  const { kind, source, width, height, uploaded } = medium
  const folder = kind === 'photo' ? 'photos' : 'videos'
  // An uploaded video has no still picture, so its original has no file. A sample video has a JPEG
  // of the same name.
  const own = kind === 'photo' ? source : undefined
  return {
    file: uploaded ? own : join(SAMPLES, folder, `${source}.jpg`),
    width,
    height,
    focus: uploaded ? CENTRE : (findSample(kind, source)?.focus ?? CENTRE),
    grain: service.settings.benchmark,
  }
}

/**
 * Without `headers`, as for avatars, the answer may be cached for an hour.
 */
async function picture({ query, service }: Call, original: Original, headers = cacheControl()) {
  const size = { width: readLength(query.get('w')), height: readLength(query.get('h')) }
  const file = await service.pictures(original, size)
  return new Answer(200, { type: 'image/jpeg', file }, headers)
}

/** A length in pixels; `undefined` if the caller has given none. */
function readLength(value: string | null) {
  if (!value) return undefined
  const length = Math.floor(Number(value))
  // Checked after rounding down: 12.9 gives 12, but 0.5 gives 0 and is refused. Infinity passes
  // the first condition and needs the second.
  if (length > 0 && Number.isFinite(length)) return length
  throw invalid('A picture has at least one point in each direction.')
}

/** Samples never change; the id of an upload may stand for another file after a reset. */
const cacheControl = (medium?: MediumRecord) => ({
  'Cache-Control': medium?.uploaded ? 'no-cache' : 'public, max-age=3600',
})
