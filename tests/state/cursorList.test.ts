import {
  type Action,
  CURATED_MEDIA_FAIL,
  CURATED_MEDIA_GET,
  CURATED_MEDIA_LOAD,
  curatedMedia,
  FLUSH,
  LIST_WAIT,
} from '../../app/core/actions'
import { canLoadMore, getItems, getRequesting, nextPage } from '../../app/state/lists/listView'
import { after, medium } from './samples'

const load = (ids: string, cursor: string, { more_data = true, reset = false } = {}): Action => ({
  type: CURATED_MEDIA_LOAD,
  meta: { reset },
  payload: { data: [...ids].map((id) => medium(id)), pagination: { cursor, more_data } },
})

const wait: Action = { type: LIST_WAIT, get: CURATED_MEDIA_GET, isWaiting: true }

test.each<[string, Action[], items: string, next: string, 'ready' | 'loading' | 'idle']>([
  ['is empty at first', [], '', '', 'ready'],
  ['waits for its first page', [wait, curatedMedia()], '', '', 'loading'],
  ['goes on from the last cursor', [load('ab', 'c1'), load('bc', 'c2')], 'abc', 'c2', 'ready'],
  ['waits for what comes next', [load('a', 'c1'), wait, curatedMedia('c1')], 'a', 'c1', 'loading'],
  [
    'does not wait for what it holds',
    [load('a', 'c1'), load('b', 'c2'), curatedMedia('c1')],
    'ab',
    'c2',
    'ready',
  ],
  [
    'stays where it is when its first page comes again',
    [load('a', 'c1'), load('b', 'c2'), load('d', 'c1')],
    'db',
    'c2',
    'ready',
  ],
  [
    'begins anew',
    [load('a', 'c1'), load('b', 'c2'), load('d', 'c3', { reset: true })],
    'd',
    'c3',
    'ready',
  ],
  ['ends', [load('a', 'c1', { more_data: false })], 'a', 'c1', 'idle'],
  [
    'stops after a failure',
    [load('a', 'c1'), { type: CURATED_MEDIA_FAIL, meta: {}, redirect: null }],
    'a',
    'c1',
    'idle',
  ],
  ['is empty after a reset', [load('a', 'c1'), { type: FLUSH }], '', '', 'ready'],
])('the feed %s', (_, actions, items, next, status) => {
  const state = after(actions)

  expect(getItems(state, 'curatedMedia').join('')).toBe(items)
  expect(nextPage(state, 'curatedMedia')).toBe(next)
  expect(canLoadMore(state, 'curatedMedia')).toBe(status === 'ready')
  expect(getRequesting(state, 'curatedMedia')).toBe(status === 'loading')
})
