import type { Figure, Id } from '../../app/core/api'
import type { Random } from './random'
import { DAY } from './time'
import { isApproved, type World } from './world'

const MONTHS = 27
/** Place of user 1, and of user 7, among the most viewed of the last 30 days. */
const PLACES: readonly (readonly [Id, number])[] = [
  ['7', 2],
  ['1', 12],
]

/** Writes the history behind the views, downloads, likes and followers that the world holds. */
export function seedFigures(world: World, random: Random) {
  for (const [user] of PLACES) world.figures.live.add(user)
  const today = Math.floor(Date.now() / DAY)
  const totals = new Map<Id, Record<'views' | 'downloads', number>>()
  for (const { userId, views, downloads } of [...world.media.values()].filter(isApproved)) {
    const sum = totals.get(userId) ?? { views: 0, downloads: 0 }
    totals.set(userId, { views: sum.views + views, downloads: sum.downloads + downloads })
  }

  const recent = recentViews(totals, random)
  for (const [user, { views, downloads }] of totals) {
    const share = (recent.get(user) ?? 0) / views
    const write = (figure: Figure, total: number) => {
      const lately = Math.round(total * share)
      const days = Array.from({ length: 30 }, (_, index) => today - 29 + index)
      const months = Array.from({ length: MONTHS }, (_, index) => dayBefore(today - 30, index))
      spread(lately, days, random, (day, part) => world.figures.count(user, figure, part, day))
      spread(total - lately, months, random, (day, part) =>
        world.figures.count(user, figure, part, day),
      )
    }
    write('views', views)
    write('downloads', downloads)
    write('likes', Math.round(views / 45))
  }
  for (const user of world.users.keys()) {
    for (const follower of world.follows.to(user)) {
      const since = world.follows.since(follower, user) ?? 0
      world.figures.count(user, 'followers', 1, Math.floor(since / DAY))
    }
  }
}

/** The day itself, then one in the middle of each month before it. */
function dayBefore(day: number, months: number) {
  const date = new Date(day * DAY)
  return months ? Date.UTC(date.getUTCFullYear(), date.getUTCMonth() - months, 15) / DAY : day
}

/** Between a twentieth and a third of all views are from the last 30 days, except for users with a fixed place. */
function recentViews(totals: ReadonlyMap<Id, { views: number }>, random: Random) {
  const recent = new Map<Id, number>()
  for (const [user, { views }] of totals) {
    recent.set(user, Math.round(views * (0.05 + random.next() * 0.28)))
  }
  for (const [user] of PLACES) recent.delete(user)
  for (const [user, place] of PLACES) {
    const others = [...recent.values()].sort((a, b) => b - a)
    const above = others[place - 2] ?? 0
    const below = others[place - 1] ?? 0
    recent.set(user, Math.round((above + below) / 2))
  }
  return recent
}

/** Splits a total into uneven whole parts, without losing any of it. */
function spread(
  total: number,
  days: readonly number[],
  random: Random,
  write: (day: number, part: number) => void,
) {
  const weights = days.map(() => 0.6 + random.next())
  const whole = weights.reduce((sum, weight) => sum + weight, 0)
  let passed = 0
  let written = 0
  for (const [index, day] of days.entries()) {
    passed += weights[index] ?? 0
    const part = Math.round((total * passed) / whole) - written
    written += part
    write(day, part)
  }
}
