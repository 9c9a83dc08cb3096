/*
 * Searches photos, videos and people, suggests phrases while someone types, and shows trending
 * topics with a cover. The three search requests all run find, which does the whole search, and
 * then page one of its lists; the shared meta gives the totals for the tabs not shown. Text is
 * compared word by word through wordsOf and matches, and orientation, size and colour are checked
 * by passes.
 */
import { uniq } from 'es-toolkit'
import { closest } from 'fastest-levenshtein'
import type { SearchMeta, TrendingSearch } from '../../app/core/api'
import { type Call, page, type Routes } from '../call'
import words from '../data/words.json'
import { pictureOf } from '../records/links'
import { showMedium } from '../records/medium'
import { showUser } from '../records/user'
import type { MediumRecord, UserRecord } from '../world/world'
import { apart } from './apart'
import { nameColor } from './colors'
import { approvedMedia } from './lookUp'

export const search: Routes = {
  'GET /api/v3/search/photos': (call) => {
    const { photos, meta } = find(call)
    return { ...page(call, photos, (medium) => showMedium(call, medium)), meta }
  },
  'GET /api/v3/search/videos': (call) => {
    const { videos, meta } = find(call)
    return { ...page(call, videos, (medium) => showMedium(call, medium)), meta }
  },
  'GET /api/v3/search/users': (call) => {
    const { users, meta } = find(call)
    return { ...page(call, users, (user) => showUser(call, user)), meta }
  },
  'GET /api/v3/search/suggestions/:terms': (call) => {
    const terms = call.params['terms'] ?? ''
    return {
      data: { id: terms, type: 'suggestions', attributes: { suggestions: suggest(call, terms) } },
    }
  },
  'GET /api/v2/search/trending': (call) => page(call, trending(call), (item) => item, 10),
}

/** Photos, videos and people at once, as each answer tells how many there are of all three. */
function find(call: Call) {
  const { world, query } = call
  const asked = query.get('query') ?? ''
  const terms = wordsOf(asked)
  const nameOf = ({ profile }: UserRecord) =>
    `${profile.first_name} ${profile.last_name} ${profile.username}`
  const authorOf = ({ userId }: MediumRecord) => {
    const author = world.users.get(userId)
    return author ? nameOf(author) : ''
  }

  // Filters aren't applied yet. People, related searches and the spelling suggestion depend on
  // this wider list, so choosing a colour doesn't change them.
  const matching = approvedMedia(call).filter((medium) =>
    matches(terms, `${medium.title} ${medium.tags.join(' ')} ${authorOf(medium)}`),
  )
  const authors = new Set(matching.map(({ userId }) => userId))
  // People are found by their own name or because one of their media matches, so a search for a
  // tag also brings up the authors who use it.
  const users = [...world.users.values()].filter(
    (user) => authors.has(user.id) || matches(terms, nameOf(user)),
  )
  const media = matching.filter((medium) => passes(medium, query))
  // With 'desc' the order of approvedMedia stays, newest first; any other value, or none, sorts by
  // views. The filter above made a new array, so sorting it leaves matching as it was.
  if (query.get('sort') !== 'desc') media.sort((a, b) => b.views - a.views)
  const photos = apart(media.filter(({ kind }) => kind === 'photo'))
  const videos = apart(media.filter(({ kind }) => kind === 'video'))

  // The unfiltered results count here: when only the filters exclude everything, no other spelling
  // is suggested.
  const nothing = !matching.length && !users.length
  const meta: SearchMeta = {
    total_results: { photos: photos.length, videos: videos.length, users: users.length },
    related_searches: nothing ? words.trending.slice(0, 6) : relatedTo(terms, matching),
    ...(nothing &&
      asked && {
        spelling_suggestion: closest(asked.toLowerCase(), usedTags(approvedMedia(call))),
      }),
  }
  return { photos, videos, users, meta }
}

/**
 * Letters and digits of any script form words, and everything else separates them:
 * "Black-and-white, 2020" gives black, and, white and 2020. match returns null when there are
 * none, hence the empty list.
 */
const wordsOf = (text: string) => text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? []

/** Every term must begin a word; "cats" finds "cat" too. */
function matches(terms: readonly string[], text: string) {
  const known = wordsOf(text)
  // Without terms, every is true, so an empty query finds everything. The minimum length keeps the
  // term "as" from finding the word "a" as its plural.
  return terms.every((term) =>
    known.some((word) => word.startsWith(term) || (word.length > 2 && `${word}s` === term)),
  )
}

function passes({ width, height, color }: MediumRecord, filters: URLSearchParams) {
  const orientation = width === height ? 'square' : width > height ? 'landscape' : 'portrait'
  const longer = Math.max(width, height)
  // The longer side decides: 3000 × 2000 is landscape and medium, and 2000 × 4000 is portrait and
  // large.
  const size = longer >= 4000 ? 'large' : longer >= 2000 ? 'medium' : 'small'
  const own = { orientation, size, color: nameColor(color) }
  // Only these three names are looked up, so query, sort and paging parameters don't act as
  // filters. A filter that is absent or empty lets everything through.
  return Object.entries(own).every(([name, value]) => {
    const wanted = filters.get(name)
    return !wanted || wanted === value
  })
}

/** Tags that often stand beside the searched ones. */
function relatedTo(terms: readonly string[], media: readonly MediumRecord[]) {
  const counts = new Map<string, number>()
  for (const tag of media.flatMap(({ tags }) => tags)) {
    if (!terms.includes(tag)) counts.set(tag, (counts.get(tag) ?? 0) + 1)
  }
  // The sort is stable, so tags with equal counts stay in the order in which they were first met.
  return [...counts]
    .sort(([, a], [, b]) => b - a)
    .slice(0, 8)
    .map(([tag]) => tag)
}

function suggest(call: Call, terms: string) {
  const asked = wordsOf(terms)
  if (!asked.length) return []
  const media = approvedMedia(call)
  const titles = media.map(({ title }) => title.toLowerCase())
  // The Set drops a title that equals a tag. Tags come first, so they fill the eight places before
  // titles do.
  const phrases = new Set([...usedTags(media), ...titles])
  return [...phrases].filter((phrase) => phrase && matches(asked, phrase)).slice(0, 8)
}

/** Each of them finds something. */
const usedTags = (media: readonly MediumRecord[]) => uniq(media.flatMap(({ tags }) => tags))

/** Each topic shows its most viewed photo that no earlier topic took. */
function trending(call: Call): TrendingSearch[] {
  const photos = approvedMedia(call)
    .filter(({ kind }) => kind === 'photo')
    .sort((a, b) => b.views - a.views)
  const taken = new Set<string>()
  return words.trending.flatMap((query) => {
    const fitting = photos.filter(({ tags }) => tags.includes(query))
    // The photos are sorted by views, so find returns the most viewed one still free. If earlier
    // topics took them all, the topic repeats its most viewed photo; without any fitting photo it
    // is left out.
    const cover = fitting.find(({ source }) => !taken.has(source)) ?? fitting[0]
    if (!cover) return []
    // The source is remembered, not the id, so another crop of the same picture counts as taken
    // too.
    taken.add(cover.source)
    return [{ query, image: pictureOf(call, cover, 'w=400') }]
  })
}
