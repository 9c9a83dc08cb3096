/*
 * Checks what lands in Maya's notifications and when they count as seen. Control calls let another
 * user act, and the list is then read through the API, newest first. The reset after each test
 * restores the 48 notices that the counts start from.
 */
import { MAYA, NEW, startService } from './service'

const { ask, list, reset } = startService()
afterEach(reset)

const notices = (as: string, category = '') =>
  list(`/api/v2/me/notifications?category=${category}`, as)

test('every kind is there, and the new ones stay new until they have been seen', async () => {
  const all = await notices(MAYA)
  expect(new Set(all.map(({ attributes }) => attributes.kind)).size).toBe(10)
  const unseen = async (category?: string) =>
    (await notices(MAYA, category)).filter(({ attributes }) => !attributes.seen).length
  expect([await unseen(), all[0].attributes.seen]).toEqual([5, false])

  const seen = (last_seen_at: string) =>
    ask('PUT /api/v2/me/notifications/seen', MAYA, { last_seen_at })
  // Seen is a point in time, not a mark on single notices. The time of the second newest covers
  // that one and all older ones, so of the 5 unseen only the newest is left. Its own time then
  // clears the rest, in the category too.
  await seen(all[1].attributes.created_at)
  expect(await unseen()).toBe(1)
  await seen(all[0].attributes.created_at)
  expect([await unseen(), await unseen('community')]).toEqual([0, 0])
})

const act = (user_id: string, what: object) =>
  ask('POST /stand-in/act', undefined, { user_id, ...what })

test.each([
  { what: { do: 'like', id: '10001' }, kind: 'like', meta: {} },
  {
    what: { do: 'react', id: '10001' },
    kind: 'reaction',
    meta: { post_id: '20001', reaction_type: 'emotional', first_reaction: false },
  },
  { what: { do: 'follow', id: '1' }, kind: 'follow', meta: {} },
  { what: { do: 'comment', id: '20001' }, kind: 'comment', meta: { post_id: '20001' } },
  {
    what: { do: 'reply', id: '30038' },
    kind: 'reply',
    meta: { post_id: '20002', parent_comment_id: '30038' },
  },
])('a $kind by someone else is announced', async ({ what, kind, meta }) => {
  expect((await act('3', what)).status).toBe(204)
  const [newest, ...others] = await notices(MAYA)
  // All 48 earlier notices are still there behind the new one, so the act added exactly one.
  expect(others).toHaveLength(48)
  expect(newest).toMatchObject({ attributes: { kind, seen: false }, meta })
  expect(newest.meta.actors.data[0]).toMatchObject({ id: '3', attributes: { full_name: 'Nora' } })
})

test('nobody hears of their own acts, of the same one twice, or of what is deleted', async () => {
  const like = { do: 'like', id: '10001' }
  await act('1', like)
  await act('3', like)
  await ask('DELETE /api/v3/media/10001/like', NEW)
  await act('3', like)
  // Four calls add one notice to the 48: Maya's like of her own picture adds none, and the
  // repeated like of user 3 adds none although it was taken back in between.
  expect(await notices(MAYA)).toHaveLength(49)

  await ask('DELETE /api/v3/posts/20001', MAYA)
  const left = await notices(MAYA)
  // Notices that point to the deleted post go with it.
  expect(left.filter(({ meta }) => meta.post_id === '20001')).toEqual([])
})
