import cameras from '../data/cameras.json'
import { createDeck } from './deck'
import type { Random } from './random'
import { findSample, type Sample, samplesOf } from './samples'
import { HOUR } from './time'
import { isApproved, type MediumRecord, type World } from './world'

const PHOTOS = 400
const VIDEOS = 80
const EXTRA_FOR_BENCHMARKS = 1_080
const FIRST_ID = { photo: 10001, video: 10401, extra: 12001 }
/** The least number of places between two crops of one picture. */
const APART = 50

/** The formats of one photograph's crops, as width / height. The first crop is the whole photograph. */
const FORMATS = [1, 4 / 5, 3 / 2, 2 / 3, 16 / 9, 3 / 4, 2, 5 / 4, 9 / 16, 7 / 5, 5 / 7]
/** Pixels of the longer side. The few large ones take long to prepare. */
const SIZES = [1600, 2000, 1800, 2400, 3000, 2100, 4000, 1700, 2600, 1500, 1900, 2000, 6000]

/** Media from the newest to the oldest. Samples take turns, so that crops of one picture stand far apart. */
export function seedMedia(world: World, random: Random, now: number, benchmark: boolean) {
  const next = { photo: takeTurns(random, 'photo'), video: takeTurns(random, 'video') }
  const deal = createDeck()
  const count = { photo: 0, video: 0 }
  const shown: string[] = []

  const total = PHOTOS + VIDEOS + (benchmark ? EXTRA_FOR_BENCHMARKS : 0)
  for (let place = 0; place < total; place++) {
    const extra = place >= PHOTOS + VIDEOS
    const kind = !extra && place % 6 === 5 ? 'video' : 'photo'
    const { sample, round } = next[kind](shown.slice(-APART))
    shown.push(sample.name)

    const id = String(extra ? FIRST_ID.extra + place : FIRST_ID[kind] + count[kind]++)
    const createdAt = now - (3 + place * 2 + place ** 2 * 0.075) * HOUR
    world.media.set(id, {
      ...createMedium(sample, round, random),
      id,
      userId: deal(sample),
      createdAt,
      approvedAt: createdAt,
    })
  }
}

/** Gives the sample that has waited longest, but keeps a clip and the photograph of the same thing apart. */
function takeTurns(random: Random, kind: Sample['kind']) {
  const queue = random.shuffle(samplesOf(kind)).map((sample) => ({ sample, round: -1 }))
  return (recent: readonly string[]) => {
    const index = queue.findIndex(({ sample }) => !recent.includes(sample.name))
    const [turn] = queue.splice(Math.max(0, index), 1)
    if (!turn) throw new Error(`There is no sample for a ${kind}.`)
    turn.round++
    queue.push(turn)
    return { ...turn }
  }
}

type Made = Omit<MediumRecord, 'id' | 'userId' | 'createdAt' | 'approvedAt'>

function createMedium(sample: Sample, round: number, random: Random): Made {
  const { kind, name, titles, tags, color, place } = sample
  const views = Math.round(60 + random.next() ** 4 * 30_000)
  return {
    kind: kind === 'video' ? 'video' : 'photo',
    // The fourth crop has no title.
    title: round % 4 === 3 ? '' : (titles[round % 4] ?? ''),
    tags,
    starred: false,
    views,
    downloads: Math.round(views * (0.01 + random.next() * 0.06)),
    ...(kind === 'video' ? sizeOfClip(sample) : sizeOfCut(sample, round, random)),
    color,
    source: name,
    camera: kind === 'photo' && random.chance(0.8) ? random.pick(cameras) : undefined,
    place,
  }
}

const sizeOfClip = ({ width, height }: Sample) => ({ width, height })

function sizeOfCut(sample: Sample, round: number, random: Random) {
  const whole = sample.width / sample.height
  // A crop must show more than half of the picture, or its title may no longer be true.
  const formats = FORMATS.filter((format) => Math.min(format / whole, whole / format) > 0.55)
  const turn = round + sample.name.length
  const ratio = round ? (formats[turn % formats.length] ?? whole) : whole
  const longer = random.pick(SIZES)
  const wide = ratio >= 1 ? longer : Math.max(1000, longer * ratio)
  return { width: Math.round(wide), height: Math.round(wide / ratio) }
}

/** Decides what waits for review, what is featured, and what its author tagged as nature. */
export function markMedia(world: World, random: Random) {
  const media = [...world.media.values()]
  const by = (user: string) => media.filter(({ userId }) => userId === user)

  // The first four are approved: stories and articles show them, so everyone must see them.
  for (const medium of by('1').slice(4, 9)) medium.approvedAt = Number.POSITIVE_INFINITY

  const approved = media.filter(isApproved)
  const others = approved.filter(({ userId }) => userId !== '1' && userId !== '7')
  const featured = [
    ...by('1').filter(isApproved).slice(0, 33),
    ...by('7').slice(0, 33),
    ...random.some(others, 94),
  ]
  for (const medium of featured) medium.starred = true

  const natural = approved.filter(({ kind, source }) => findSample(kind, source)?.nature)
  const filmers = natural.filter(({ kind }) => kind === 'video').map(({ userId }) => userId)
  const authors = [...new Set(filmers)].slice(0, 40)
  const tag = (wanted: MediumRecord['kind'], count: number) => {
    const fitting = natural.filter(
      ({ kind, userId }) => kind === wanted && authors.includes(userId),
    )
    for (const medium of fitting.slice(0, count)) medium.tags = [...medium.tags, 'nature']
  }
  tag('photo', 90)
  tag('video', 40)
}
