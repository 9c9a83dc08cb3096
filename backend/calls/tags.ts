import { Answer } from '../answer'
import { type Routes, signedIn, texts } from '../call'
import words from '../data/words.json'
import type { MediumRecord, World } from '../world/world'
import { approvedMedia, findOwnMedium } from './lookUp'

export const tags: Routes = {
  'GET /api/v2/tags': ({ world }) => allTags(world),
  'GET /api/v2/photos/:id/suggested-tags': signedIn((call) => {
    const medium = findOwnMedium(call)
    if (Date.now() < medium.createdAt + SUGGESTION_DELAY) return new Answer(202, { json: {} })
    return { data: likelyTags(medium, approvedMedia(call)) }
  }),
  'PUT /api/v2/photos/:id/tags': signedIn((call) => {
    findOwnMedium(call).tags = readTags(call.body['tags'])
  }),
}

const SUGGESTION_DELAY = 3000

export const readTags = (value: unknown) => [
  ...new Set(texts(value).flatMap((tag) => tag.trim().toLowerCase() || [])),
]

/** All tags: those in use first, then those that no picture has yet. */
export const allTags = ({ media }: World) => [
  ...new Set([...[...media.values()].flatMap((medium) => medium.tags), ...words.tags]),
]

/** Guesses the tags of a picture by its colour, since the service can't recognise what it shows. */
function likelyTags({ id, color }: MediumRecord, media: readonly MediumRecord[]) {
  const distance = (other: MediumRecord) =>
    other.color.reduce((sum, part, index) => sum + Math.abs(part - (color[index] ?? 0)), 0)
  const alike = media
    .filter((other) => other.id !== id)
    .sort((a, b) => distance(a) - distance(b))
    .slice(0, 4)
  return [...new Set(alike.flatMap(({ tags }) => tags))].slice(0, 10)
}
