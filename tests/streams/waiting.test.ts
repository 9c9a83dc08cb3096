import {
  type Action,
  AUTH_OUT,
  AUTH_UPDATE,
  CONNECTION_CHANGE,
  curatedMedia,
  FLUSH,
  toAction,
} from '../../app/core/actions'
import { type ListRow, lists } from '../../app/state/lists/lists'
import { type AnyListKey, getRequesting } from '../../app/state/lists/listView'
import { type Answer, startApp } from '../app'
import { page } from '../state/samples'

const auth = { token: 'b', id: '2', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }
const meta = { id: '7', retry: true }

/** Asks each list there is for a page. */
const ask = (place: { page?: number; refreshData?: true } = {}): readonly Action[] => [
  ...Object.values(lists).map(({ get }) => toAction(get, { meta, ...place })),
  curatedMedia(place.page ? 'cursor' : undefined),
]
const keys: readonly AnyListKey[] = [
  ...(Object.keys(lists) as (keyof typeof lists)[]),
  'curatedMedia',
]
const rows: Readonly<Record<string, ListRow>> = lists
const idOf = (key: AnyListKey) => (rows[key]?.keyed ? meta.id : undefined)

/** What may happen to all lists at any time: actions, or an answer to all that is under way. */
const events: Readonly<Record<string, readonly Action[] | { answer: Answer }>> = {
  ask: ask(),
  'ask for more': ask({ page: 2 }),
  'ask anew': ask({ page: 1, refreshData: true }),
  'a page': { answer: page([]) },
  'a refusal': { answer: 404 },
  'a fault': { answer: 503 },
  'no answer': { answer: 'no connection' },
  'go offline': [{ type: CONNECTION_CHANGE, payload: false }],
  'come back': [{ type: CONNECTION_CHANGE, payload: true }],
  'sign out': [{ type: AUTH_OUT, noReq: true }],
  'sign in': [{ type: AUTH_UPDATE, auth }],
  flush: [{ type: FLUSH }],
}
const names = Object.keys(events)

function start() {
  const waiting: ((answer: Answer) => void)[] = []
  const app = startApp({
    answer: () => new Promise((resolve) => waiting.push(resolve)),
    token: 'a',
  })
  const reply = async (answer: Answer) => {
    for (const resolve of waiting.splice(0)) resolve(answer)
    await app.settle()
  }
  return {
    getWaiting: () => keys.filter((key) => getRequesting(app.getState(), key, idOf(key))),
    run: async (name: string) => {
      const event = events[name]
      if (event && 'answer' in event) await reply(event.answer)
      else event?.forEach(app.dispatch)
    },
    finish: async () => {
      while (waiting.length) await reply(404)
    },
  }
}

test.each(names)('no list waits for nothing, whatever comes after "%s"', async (first) => {
  for (const second of names) {
    const { run, getWaiting, finish } = start()
    await run('ask')
    expect(getWaiting()).toEqual(keys)
    for (const name of [first, 'ask', second, 'ask']) await run(name)
    await finish()
    expect({ second, waiting: getWaiting() }).toEqual({ second, waiting: [] })
  }
})
