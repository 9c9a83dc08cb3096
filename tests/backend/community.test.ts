/*
 * Covers the life of posts, comments and replies in a community, and who may do what with them.
 * The newcomer, Maya and the host call the same paths, so a status of 403 or 422 tells a missing
 * right from bad content. Each test starts from the reset data, which the fixed post ids and
 * counts rely on.
 */
import { MAYA, NEW, startService } from './service'

const HOST = 'host@example.com'
const { ask, list, reset } = startService()
afterEach(reset)

const form = {
  community_id: '10',
  description: 'Two of my pictures, and a question about both.',
  medium_ids: ['10401', '10001'],
}
const post = async (id: string, as?: string) => (await ask(`GET /api/v3/posts/${id}`, as)).json.data

test('a new post heads the feed with its media in order, and can be changed and deleted', async () => {
  // The names are swapped on purpose: the post gets its media in the opposite order of the list,
  // so a server that sorted them itself would fail the check below.
  const [second, first] = (await list('/api/v3/me/media?approved=true', MAYA)).map(({ id }) => id)
  const { status, json } = await ask('POST /api/v3/posts', MAYA, {
    ...form,
    medium_ids: [first, second],
  })
  const { id } = json.data
  const [newest] = await list('/api/v3/posts?community_id=10&pinned=false')
  expect([status, newest.id, newest.attributes.edited_at]).toEqual([201, id, null])
  expect(newest.attributes.media.map((medium: { id: string }) => medium.id)).toEqual([
    first,
    second,
  ])

  await ask(`DELETE /api/v3/media/${first}`, MAYA)
  const description = 'One of my pictures. The other one had to go.'
  // Only the description is sent. The media shrink to one because the deleted medium drops out of
  // the post, not because of this change.
  const changed = await ask(`PATCH /api/v3/posts/${id}`, MAYA, { description })
  expect(changed.json.data.attributes).toMatchObject({
    description,
    edited_at: expect.any(String),
    media: [{ id: second }],
  })

  expect((await ask(`DELETE /api/v3/posts/${id}`, MAYA)).status).toBe(204)
  expect((await ask(`GET /api/v3/posts/${id}`)).status).toBe(404)
})

test.each([
  { why: 'no member', as: NEW, change: {}, status: 403 },
  { why: 'closed community', as: MAYA, change: { community_id: '12' }, status: 403 },
  { why: 'too short', as: MAYA, change: { description: 'Nice!' }, status: 422 },
  { why: 'too long', as: MAYA, change: { description: 'a'.repeat(2001) }, status: 422 },
  { why: "someone else's medium", as: MAYA, change: { medium_ids: ['10002'] }, status: 422 },
])('a post is refused: $why', async ({ as, change, status }) => {
  // The media are emptied first so that each row has one thing wrong. With the ids from `form`,
  // the newcomer would also be naming pictures of someone else.
  const answer = await ask('POST /api/v3/posts', as, { ...form, medium_ids: [], ...change })
  expect(answer.status).toBe(status)
})

test('only the author may change or delete a post, and the answers say so', async () => {
  expect((await post('20001', HOST)).meta.policy).toMatchObject({
    can_comment: true,
    can_edit: false,
  })
  const { description } = form
  expect((await ask('PATCH /api/v3/posts/20001', HOST, { description })).status).toBe(403)
  expect((await ask('DELETE /api/v3/posts/20001', HOST)).status).toBe(403)
  // A visitor gets the full set of four policy flags, each of them false, and not a policy without
  // entries.
  expect(Object.values((await post('20001')).meta.policy)).toEqual([false, false, false, false])
})

test('members see what one person posted, visitors do not', async () => {
  // Signing in is enough here: the newcomer is refused above as no member of community 10 and
  // still gets 22 posts. Visitors get an empty list, not an error.
  expect(await list('/api/v3/posts?author_id=1', NEW)).toHaveLength(22)
  expect(await list('/api/v3/posts?author_id=1')).toEqual([])
})

test('comments and replies are counted and shown, until they are deleted', async () => {
  const before = (await post('20002')).attributes.comments_count
  const attachments = [{ attachment_type: 'medium', medium_id: '10001' }]
  // The empty text is accepted because a picture is attached. The blank reply further down has no
  // attachment and gets 422.
  const { json } = await ask('POST /api/v3/posts/20002/comments', NEW, { text: '', attachments })
  const { id } = json.data
  const replies = `/api/v3/comments/${id}/replies`
  const reply = (await ask(`POST ${replies}`, MAYA, { text: 'Welcome!' })).json.data

  expect((await post('20002')).attributes).toMatchObject({
    comments_count: before + 2,
    highlighted_comment: {
      id,
      attributes: {
        attachments: [{ attributes: { medium: { id: '10001' } } }],
        replies_count: 1,
        highlighted_reply: { id: reply.id },
      },
    },
  })
  // Replies go one level deep, so a reply cannot be answered itself.
  expect((await ask(`POST /api/v3/comments/${reply.id}/replies`, NEW, { text: 'Hi' })).status).toBe(
    403,
  )
  expect((await ask(`POST ${replies}`, NEW, { text: ' ' })).status).toBe(422)
  expect((await ask(`DELETE /api/v3/comments/${id}`, MAYA)).status).toBe(403)

  // The host is a manager of this community.
  expect((await ask(`DELETE /api/v3/comments/${id}`, HOST)).status).toBe(204)
  // The count went up by 2, one for the comment and one for its reply. Deleting the comment takes
  // the reply along, which brings it back to `before`.
  expect((await post('20002')).attributes.comments_count).toBe(before)
  expect((await ask(`GET ${replies}`)).status).toBe(404)
})
