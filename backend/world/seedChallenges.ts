/*
 * Turns each line of the data into a challenge, with approved media as its entries. The challenge
 * is built first with empty lists, because `takes` and `isOpenTo` are asked about it while entries
 * are chosen. Those entries then fill the ties, the media on top and, if it is judged, the
 * winners. Users and media must exist by then.
 */
import type { Id } from '../../app/core/api'
import lines from '../data/challenges.json'
import { type ChallengeRecord, isOpenTo, type Prize, takes } from './challenge'
import type { Random } from './random'
import { pickApart } from './seedActs'
import { HOUR } from './time'
import { isApproved, type World } from './world'

const FIRST_ID = 401

/** What the data says: `words` are tags of fitting entries, `header` counts the media on top. */
type Line = {
  title: string
  short: string
  subtitle: string
  description: string
  tips?: string
  /** Hours until the end; negative if it is over. */
  hours: number | null
  type: string
  words: string
  entries: number
  header: number
  heroesOnly?: boolean
  judged?: boolean
  prizeTitle?: string
  /** Category and title. */
  prizes: readonly (readonly string[])[]
  sponsor?: { name: string; site: string; text: string; shows: string }
}

export function seedChallenges(world: World, random: Random, now: number) {
  const media = [...world.media.values()].filter(isApproved)
  const challenges: readonly Line[] = lines
  for (const [index, line] of challenges.entries()) {
    const { hours, type, words, heroesOnly = false, sponsor } = line
    const id = String(FIRST_ID + index)
    const endsAt = hours === null ? undefined : now + hours * HOUR
    const challenge: ChallengeRecord = {
      id,
      title: line.title,
      short: line.short,
      subtitle: line.subtitle,
      description: line.description,
      tips: line.tips,
      endsAt,
      type: type === 'photo' || type === 'video' ? type : 'any',
      heroesOnly,
      mediaIds: [],
      prizeTitle: line.prizeTitle,
      prizes: line.prizes.map(([category = '', title = '']) => ({ category, title })),
      winners: [],
      sponsor: sponsor && {
        name: sponsor.name,
        link: `https://${sponsor.site}.example.org`,
        text: sponsor.text,
        mediumId:
          media.find(({ kind, source }) => kind === 'photo' && source === sponsor.shows)?.id ?? '',
      },
    }

    // A medium needs just one of the words, as a whole tag: "rain" doesn't match "rainy".
    const fitting = media.filter(
      (medium) =>
        takes(challenge, medium) &&
        isOpenTo(challenge, world.users.get(medium.userId)) &&
        words.split(' ').some((word) => medium.tags.includes(word)),
    )
    const entries = pickApart(random, fitting, line.entries)
    // Entries of a finished challenge must lie before its end, those of an open or endless one
    // before now. Each is five hours older than the one before it, so the third is 15 hours before
    // `last`.
    const last = Math.min(now, endsAt ?? now)
    for (const [order, { id: medium }] of entries.entries()) {
      world.entries.tie(id, medium, last - (order + 1) * 5 * HOUR)
    }
    challenge.mediaIds = entries.slice(0, line.header).map((medium) => medium.id)
    if (line.judged)
      challenge.winners = judge(
        challenge.prizes,
        entries.map((medium) => medium.id),
      )
    world.challenges.set(id, challenge)
  }
}

const judge = (prizes: readonly Prize[], entries: readonly Id[]) =>
  prizes.flatMap(({ category }, place) => {
    // Prizes start at the second entry: prize 0 goes to entries[1], prize 1 to entries[2]. A prize
    // beyond the last entry is dropped, so there may be fewer winners than prizes.
    const mediumId = entries[place + 1]
    return mediumId ? [{ mediumId, category }] : []
  })
