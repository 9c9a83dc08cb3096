/*
 * Changes data through the API as one account and then reads it back as its owner, as someone else
 * or as a visitor. This shows which effects are shared by all callers, such as counts, and which
 * belong to one caller, such as `liked`. The tests run against one service, and the reset after
 * each of them brings back the data whose fixed ids and counts they expect.
 */
import { MAYA, NEW, startService } from './service'

const { ask, list, reset } = startService()
afterEach(reset)

const ids = (records: { id: string }[]) => records.map(({ id }) => id)
/**
 * The bulk call leaves out ids it does not know, so a medium that is gone gives undefined here,
 * while `user` throws when the answer has no `data`.
 */
const medium = async (id: string, as?: string) =>
  (await ask(`GET /api/v3/media/bulk?ids=${id}`, as)).json.data[0]?.attributes
const user = async (id: string, as?: string) =>
  (await ask(`GET /api/v3/users/${id}`, as)).json.data.attributes

test('a like shows in every list, once, until it is taken back', async () => {
  const likes = () => list('/api/v3/users/3/likes')
  // The second like must change nothing: the list below holds the id exactly once, and a single
  // DELETE empties it.
  for (const _ of [1, 2]) await ask('POST /api/v3/media/10003/like', NEW)
  expect((await medium('10003', NEW)).liked).toBe(true)
  expect((await medium('10003')).liked).toBe(false)
  expect(ids(await likes())).toEqual(['10003'])

  await ask('DELETE /api/v3/media/10003/like', NEW)
  expect(await likes()).toEqual([])
})

test('a reaction counts for all and is marked for its author', async () => {
  // The count is the same for all callers, so a visitor's reading serves as the base. Only
  // `reacted` depends on who asks.
  const before = (await medium('10003')).reactions.stylistic.count
  await ask('POST /api/v3/media/10003/react', NEW, { id: '10003', type: 'stylistic' })
  expect((await medium('10003', NEW)).reactions.stylistic).toEqual({
    reacted: true,
    count: before + 1,
  })
  const [newest] = await list('/api/v3/media/10003/reactions?type=stylistic')
  expect(newest.attributes.user.id).toBe('3')

  await ask('POST /api/v3/media/10003/unreact', NEW, { id: '10003', type: 'stylistic' })
  expect((await medium('10003', NEW)).reactions.stylistic).toEqual({
    reacted: false,
    count: before,
  })
})

test('following someone fills the feed and raises both counts', async () => {
  // User 7 starts with 45 followers. Following twice gives 46, not 47, and one DELETE leads back
  // to 45.
  for (const _ of [1, 2]) await ask('POST /api/v2/users/follow', NEW, { user_id: '7' })
  expect(await user('7', NEW)).toMatchObject({ following: true, followers_count: 46 })
  expect((await user('3')).followings_count).toBe(1)
  // The newcomer follows nobody but user 7, so the 40 media in this feed all come through that one
  // follow.
  expect(await list('/api/v3/media/following', NEW)).toHaveLength(40)

  await ask('DELETE /api/v2/users/follow', NEW, { user_id: '7' })
  expect(await user('7', NEW)).toMatchObject({ following: false, followers_count: 45 })
})

test('views and downloads count for the medium and its author', async () => {
  const author = (await medium('10003')).user.id
  const figures = async () => ({
    ...(await ask('GET /api/v3/media/10003/stats')).json.data.attributes,
    author: (await user(author)).image_views_all_time,
  })
  // Both snapshots use the same reads, and views may differ by exactly one between them. Reading
  // the figures must therefore not count as a view itself.
  const before = await figures()
  await ask('GET /api/v3/media/10003')
  await ask('POST /api/v3/media/10003/track_download', NEW)
  expect(await figures()).toEqual({
    views: before.views + 1,
    downloads: before.downloads + 1,
    author: before.author + 1,
  })
  expect(ids(await list('/api/v3/me/downloads', NEW))).toEqual(['10003'])
})

test('a collection holds what it is given, and only its owner sees a private one', async () => {
  const form = { title: 'Cats', description: null, private: true }
  const { status, json } = await ask('POST /api/v2/collections', NEW, form)
  const { id } = json.data
  const path = `/api/v3/collections/${id}/media`
  for (const _ of [1, 2]) await ask(`PUT ${path}/10003`, NEW)
  // This is the third PUT but only the second medium, so the count is 2. The medium added last
  // comes first in the previews.
  const { json: full } = await ask(`PUT ${path}/10004`, NEW)

  expect(status).toBe(201)
  expect(full.data.attributes).toMatchObject({ collection_media_count: 2, title: 'Cats' })
  expect(full.data.attributes.preview_images[0]).toContain('/10004.')
  expect((await medium('10003', NEW)).collection_ids).toEqual([id])
  expect((await medium('10003', MAYA)).collection_ids).not.toContain(id)
  // Others get 404 and not 403, so the answer does not reveal that a private collection with this
  // id exists.
  expect((await ask(`GET ${path}`, MAYA)).status).toBe(404)

  await ask('DELETE /api/v2/collections', NEW, { id })
  expect((await medium('10003', NEW)).collection_ids).toEqual([])
})

test('a deleted medium is gone everywhere, and the feed keeps its pages', async () => {
  const feed = async () => (await ask('GET /api/v2/feed')).json
  const before = await feed()
  const count = (await user('1')).media_count
  const holders = await list('/api/v3/media/10001/reactions?type=technical')
  expect(holders).toHaveLength(40)

  expect((await ask('DELETE /api/v3/media/10001', MAYA)).status).toBe(204)
  const after = await feed()
  // The page is not filled up from the next one: it loses the deleted id and keeps its pagination,
  // so cursors that callers already hold still lead to the same places.
  expect(ids(after.data)).toEqual(ids(before.data).filter((id) => id !== '10001'))
  expect(after.pagination).toEqual(before.pagination)
  expect((await user('1')).media_count).toBe(count - 1)
  expect((await ask('GET /api/v3/media/10001')).status).toBe(404)
})

test('a changed profile shows in every record that names its owner', async () => {
  await ask('PATCH /api/v2/me', MAYA, { first_name: 'Maja', email: 'maja@example.org' })
  expect((await medium('10001')).user.first_name).toBe('Maja')
  const { attributes } = (await ask('GET /api/v2/me', MAYA)).json.data
  // The address in use stays until the new one is confirmed, and sign-in by `MAYA` depends on it.
  expect([attributes.email, attributes.unconfirmed_email]).toEqual([MAYA, 'maja@example.org'])
})

test('a new e-mail waits for its confirmation through other changes', async () => {
  const save = async (change: object) =>
    (await ask('PATCH /api/v2/me', NEW, change)).json.data.attributes
  await save({ email: 'newer@example.com' })
  // The form sends the current address back along with the new bio. That must not be taken as a
  // wish to drop the address still waiting.
  expect(await save({ email: NEW, bio: 'Hello' })).toMatchObject({
    email: NEW,
    unconfirmed_email: 'newer@example.com',
  })
})
