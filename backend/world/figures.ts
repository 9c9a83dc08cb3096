import type { Figure, Id, Span } from '../../app/core/api'
import { DAY } from './time'

const dayOf = (moment: number) => Math.floor(moment / DAY)
/** Such as "2026-01". */
const monthOf = (day: number) => new Date(day * DAY).toISOString().slice(0, 7)
const today = () => dayOf(Date.now())

export const VIEW_EVERY = 10_000

type History = { total: number; byDay: Map<number, number> }

/** Views, downloads, likes and new followers of each user, day by day. */
export class Figures {
  private readonly histories = new Map<string, History>()
  private readonly places = new Map<string, ReadonlyMap<Id, number>>()

  private firstDay = today()

  /** Users who gain a view every `VIEW_EVERY` milliseconds, and until when these are counted. */
  readonly live = new Set<Id>()
  private liveUntil = Date.now()

  count(user: Id, figure: Figure, amount = 1, day = today()) {
    const key = `${user} ${figure}`
    const history = this.histories.get(key) ?? { total: 0, byDay: new Map() }
    history.total += amount
    history.byDay.set(day, (history.byDay.get(day) ?? 0) + amount)
    this.histories.set(key, history)
    this.firstDay = Math.min(this.firstDay, day)
    this.places.clear()
  }

  /** Counts the live views since the last look first. */
  private getHistory(user: Id, figure: Figure) {
    const views = Math.floor((Date.now() - this.liveUntil) / VIEW_EVERY)
    if (views > 0) {
      this.liveUntil += views * VIEW_EVERY
      for (const id of this.live) this.count(id, 'views', views)
    }
    return this.histories.get(`${user} ${figure}`)
  }

  /** Uncounts something that was counted at `moment`, if it was. */
  takeBack(user: Id, figure: Figure, moment: number) {
    const day = dayOf(moment)
    if (this.histories.get(`${user} ${figure}`)?.byDay.get(day)) this.count(user, figure, -1, day)
  }

  sum(user: Id, figure: Figure, span: Span) {
    const history = this.getHistory(user, figure)
    if (!history) return 0
    if (span === 'all_time') return history.total
    return this.lastDays(user, figure, 30).reduce((sum, { value }) => sum + value, 0)
  }

  /** One point a day, the last one today. */
  lastDays(user: Id, figure: Figure, days: number) {
    const byDay = this.getHistory(user, figure)?.byDay
    return Array.from({ length: days }, (_, index) => {
      const day = today() - days + 1 + index
      return { time: day * DAY, value: byDay?.get(day) ?? 0 }
    })
  }

  /** One point a month, from the first one that anybody has figures of to this one. */
  byMonth(user: Id, figure: Figure) {
    const sums = new Map<string, number>()
    for (const [day, value] of this.getHistory(user, figure)?.byDay ?? []) {
      const month = monthOf(day)
      sums.set(month, (sums.get(month) ?? 0) + value)
    }
    const first = new Date(this.firstDay * DAY)
    const months: string[] = []
    while (months.at(-1) !== monthOf(today())) {
      const month = Date.UTC(first.getUTCFullYear(), first.getUTCMonth() + months.length)
      months.push(monthOf(dayOf(month)))
    }
    return months.map((month) => ({ month, value: sums.get(month) ?? 0 }))
  }

  /** From the most viewed user, who has place 1, to the last one with a view. */
  ranking(users: readonly Id[], span: Span): ReadonlyMap<Id, number> {
    const key = `${span} ${today()} ${users.length}`
    const known = this.places.get(key)
    if (known) return known
    const viewed = users
      .map((id) => ({ id, views: this.sum(id, 'views', span) }))
      .filter(({ views }) => views > 0)
      .sort((a, b) => b.views - a.views)
    const places = new Map(viewed.map(({ id }, index) => [id, index + 1]))
    this.places.set(key, places)
    return places
  }
}
