/*
 * Calls the API path by path and boils each answer down to a few words, so that a table row can
 * state its whole shape: the kind of record, the total and the pages, or the status and keys of an
 * error. The first table runs as a visitor, and the second runs each call without an account and
 * then as Maya. The later tests follow the feed to its end and take a new account from sign-up to
 * deletion.
 */
import { MAYA, NEW, type Reply, startService } from './service'

/**
 * No reset is used in this file, so what one call changes is still there for the next. A new row
 * that writes must not shift the totals that other rows expect.
 */
const { ask } = startService()

/** An answer in a few words, such as "40 media on 3 pages". */
function tell({ status, json }: Reply): string {
  // Names the kind only if all items share it. Records go by their `type`, and items without one
  // by their JavaScript type, so tags give "string". An empty list has no kind at all, its set has
  // size 0, and it becomes "things", as does a mixed list.
  const kind = (items: { type?: string }[]) =>
    new Set(items.map((item) => item.type ?? typeof item)).size === 1
      ? (items[0]?.type ?? typeof items[0])
      : 'things'
  if (json === undefined) return String(status)
  // Arrays must be caught before `data` is read. They have no such field and would otherwise be
  // told as a status with their indexes as keys.
  if (Array.isArray(json)) return `list of ${kind(json)}`
  const { data, pagination } = json
  // Error bodies end up here, as do plain objects such as the upload form. The keys are joined in
  // the order they arrive, so "error_messages,message" fixes their order too.
  if (!data) return `${status} ${Object.keys(json).join()}`
  if (!Array.isArray(data)) return `one ${data.type}`
  if (pagination?.cursor) return `feed of ${kind(data)}`
  // With pagination the total covers all pages, not just the items received. Without it, as in the
  // bulk calls, the items themselves are counted.
  return pagination
    ? `${pagination.total_results} ${kind(data)} on ${pagination.total_pages} pages`
    : `${data.length} ${kind(data)}`
}

/**
 * Valid in every field, so that each refused sign-up below spoils just one of them.
 */
const account = { email: 'ada@example.org', password: 'long enough', agreed_to_terms: true }

describe('everyone may call', () => {
  // The totals also fix the page sizes: 395 media on 27 pages means 15 to a page, as 26 full pages
  // hold 390 and 5 are left over. An empty paged list still has 1 page. Bulk calls drop ids they
  // do not know and merge repeated ones, so 7, 7 and 0 give one user.
  test.each([
    ['GET /api/v2/feed', 'feed of media'],
    ['GET /de-de/api/v2/feed', 'feed of media'],
    ['GET /api/v2/photos/discover', '395 media on 27 pages'],
    ['GET /api/v2/photos/popular', '395 media on 27 pages'],
    ['GET /api/v3/media/10001', 'one media'],
    ['GET /api/v3/media/bulk?ids=10003,1,10001', '2 media'],
    ['GET /api/v3/media/bulk?ids=', '0 things'],
    ['GET /api/v3/media/10001/details', 'one media_details'],
    ['GET /api/v3/media/10001/stats', 'one media_stats'],
    ['GET /api/v3/media/10401/similar', '60 media on 4 pages'],
    ['GET /api/v3/media/10001/reactions?type=emotional', '35 reactions on 3 pages'],
    ['POST /api/v3/media/10001/track_download', '204'],
    ['GET /api/v3/users/7', 'one users'],
    ['GET /api/v2/users/bulk?ids[]=7&ids[]=7&ids[]=0', '1 users'],
    ['GET /api/v2/users?per_page=15', '160 users on 11 pages'],
    ['GET /api/v3/users/7/followers', '45 users on 3 pages'],
    ['GET /api/v3/users/7/media/recent', '40 media on 3 pages'],
    ['GET /api/v3/users/1/media/popular', '45 media on 3 pages'],
    ['GET /api/v3/users/7/likes', '40 media on 3 pages'],
    ['GET /api/v3/users/7/featured_uploads', '33 media on 3 pages'],
    ['GET /api/v2/users/7/collections', '21 collections on 3 pages'],
    ['POST /api/v3/users/7/report', '204'],
    ['GET /api/v3/search/photos?query=nature', '90 media on 6 pages'],
    ['GET /api/v3/search/videos/?query=Nature', '40 media on 3 pages'],
    ['GET /api/v3/search/users/?query=nature', '40 users on 3 pages'],
    ['GET /api/v3/search/suggestions/cats%20%26%20dogs', 'one suggestions'],
    ['GET /api/v2/search/trending', '30 object on 3 pages'],
    ['GET /api/v2/tags', 'list of string'],
    ['GET /api/v2/collections', '30 collections on 3 pages'],
    ['GET /api/v2/collections/yirmed1', 'one collections'],
    ['GET /api/v3/collections/yirmed2/media', '35 media on 3 pages'],
    ['GET /api/v3/communities/13', 'one community'],
    ['GET /api/v3/posts?pinned=false&community_id=10', '35 posts on 4 pages'],
    ['GET /api/v3/posts?pinned=true&community_id=10&per_page=4', '2 posts on 1 pages'],
    ['GET /api/v3/posts?author_id=1', '0 things on 1 pages'],
    ['GET /api/v3/posts/20001', 'one posts'],
    ['GET /api/v3/posts/20001/comments', '25 comments on 3 pages'],
    ['GET /api/v3/comments/30001/replies', '12 comments on 3 pages'],
    ['GET /api/v3/challenges', '25 challenges on 3 pages'],
    ['GET /api/v3/challenges/401', 'one challenges'],
    ['GET /api/v3/challenges/401/media', '40 media on 3 pages'],
    ['GET /api/v3/challenges/401/media/submissions', '40 media on 3 pages'],
    ['GET /api/v3/challenges/401/media/winner', '0 things'],
    ['GET /api/v3/challenges/412/media/winner', '5 media'],
    ['GET /api/v3/challenges/411/prizes', '2 prizes'],
    ['GET /api/v3/blog_posts', '10 blog_posts on 3 pages'],
    ['GET /api/v3/blog_posts/501', 'one blog_posts'],
    ['GET /api/v3/events/upcoming', '10 events on 3 pages'],
    ['GET /api/v3/events/312', 'one events'],
    ['GET /api/v3/events/301/attendees?preview_photos=2', '40 users on 3 pages'],
    ['GET /api/v3/users/1/stats?span=all_time', 'one user_stats'],
    ['GET /api/v3/users/3/stats/graphs?span=last_30_days', 'one user_stats'],
    ['GET /api/v3/users/1/stats/popular_topics', 'one user_stats'],
    ['GET /api/v3/users/7/stats/featured_externally', '12 featured_externally on 3 pages'],
    ['GET /api/v3/users/null/stats', '404 error_messages,message'],
    ['GET /api/v3/stats/media?ids[]=10001&ids[]=1', 'one media_stats'],
    ['DELETE /api/v2/auth/sign_out', '204'],
    ['GET /api/v3/users/null', '404 error_messages,message'],
    ['GET /api/v3/nothing/here', '404 error_messages,message'],
  ])('%s: %s', async (call, answer) => {
    expect(tell(await ask(call))).toBe(answer)
  })
})

describe('only members may call', () => {
  // The optional third entry is the request body. Some rows are meant to fail even for Maya: bad
  // input gives 422, with `errors` added where single fields are named, and acting on what belongs
  // to others gives 403.
  test.each<[call: string, answer: string, body?: object]>([
    ['GET /api/v2/me', 'one users'],
    ['PATCH /api/v2/me', 'one users', { bio: 'New here', first_name: null }],
    ['POST /api/v3/me/acknowledgements?key=tour', 'one users'],
    ['GET /api/v3/me/media?per_page=15', '50 media on 4 pages'],
    ['GET /api/v3/me/media?approved=true', '45 media on 3 pages'],
    ['GET /api/v2/me/media-stats', '50 media on 4 pages'],
    ['GET /api/v3/me/likes', '40 media on 3 pages'],
    ['GET /api/v3/me/downloads', '35 media on 3 pages'],
    ['GET /api/v3/me/featured_uploads', '33 media on 3 pages'],
    ['GET /api/v2/me/collections', '24 collections on 3 pages'],
    ['GET /api/v3/media/following', '90 media on 6 pages'],
    ['GET /api/v3/me/avatar_upload_url?mime_type=image/jpeg', '200 upload_url,fields,file_name'],
    ['POST /api/v2/uploads/url', 'list of object', { context: 'ios', file_types: ['jpeg', 'mp4'] }],
    ['POST /api/v2/auth/confirmation', '204'],
    ['GET /api/v3/me/communities', '2 community on 1 pages'],
    ['GET /api/v3/posts?community_id=10&followed=posts', '25 posts on 3 pages'],
    ['GET /api/v2/me/notifications', '48 notifications on 4 pages'],
    ['GET /api/v2/me/notifications?category=community', '32 notifications on 3 pages'],
    ['DELETE /api/v3/media', '422 error_messages,message', { ids: [] }],
    ['DELETE /api/v3/media/10003', '403 error_messages,message'],
    ['PATCH /api/v2/me', '422 error_messages,message,errors', { username: 'root' }],
    ['POST /api/v2/collections', '422 error_messages,message,errors', { title: ' ' }],
    ['PUT /api/v3/collections/yirmed1/media/10001', '403 error_messages,message'],
  ])('%s: %s', async (...[call, answer, body]) => {
    // Rows with a bad body or a medium of someone else must also answer 401 here. The account is
    // therefore checked before the input and the ownership.
    expect(tell(await ask(call, undefined, body))).toBe('401 error_messages,message')
    expect(tell(await ask(call, MAYA, body))).toBe(answer)
  })
})

test('a feed leads through fixed pages to its end', async () => {
  const seen: string[] = []
  const cursors: string[] = []
  let more = true
  while (more) {
    // The first round has no cursor yet and sends a blank seed. After that, each call passes on
    // the cursor of the page before, and the loop ends only when the server says that there is no
    // more.
    const { json } = await ask(`GET /api/v2/feed?seed=${cursors.at(-1) ?? ''}`)
    seen.push(...json.data.map(({ id }: { id: string }) => id))
    cursors.push(json.pagination.cursor)
    more = json.pagination.more_data
  }
  expect(new Set(seen).size).toBe(120)
  // Removing repeats, sorting and reversing must give the same list back. So no cursor occurs
  // twice, and they fall from page to page when compared as text.
  expect(cursors).toEqual([...new Set(cursors)].sort().reverse())
})

test.each([
  { body: { ...account, email: 'ada' }, field: 'email' },
  { body: { ...account, email: MAYA }, field: 'email' },
  { body: { ...account, password: 'short' }, field: 'password' },
  { body: { ...account, agreed_to_terms: false }, field: 'agreed_to_terms' },
])('signing up is refused for a wrong $field', async ({ body, field }) => {
  const { status, json } = await ask('POST /api/v2/auth/sign_up', undefined, body)
  // The keys must be exactly the one wrong field, so the valid fields draw no complaint. Maya's
  // address is well formed and is refused because it is taken.
  expect([status, Object.keys(json.errors)]).toEqual([422, [field]])
})

test('a new account may upload once it is confirmed, and leaves for good', async () => {
  const { json } = await ask('POST /api/v2/auth/sign_up', undefined, account)
  // The token goes in as a plain header through the fourth argument of `ask`, so the account
  // argument stays undefined in the calls that use it.
  const as = { Authorization: `Bearer ${json.token}` }
  const mayUpload = async () =>
    (await ask('GET /api/v2/me', undefined, undefined, as)).json.data.meta.policy.media.upload
  expect([json.new_user, await mayUpload()]).toEqual([true, false])
  // This control call takes the place of the link in the mail. The token from the sign-up stays in
  // use, so the right to upload must change without a new sign-in.
  await ask('POST /stand-in/confirm', undefined, { ids: [json.user_id] })
  expect(await mayUpload()).toBe(true)

  await ask('POST /api/v3/me/delete_request', undefined, undefined, as)
  // The same address and password that were just valid no longer open the account.
  expect((await ask('POST /api/v2/auth/sign_in', undefined, account)).status).toBe(422)
})

test('a search without a match helps on', async () => {
  // No result is still a normal answer: an empty list on page 1 of 1, with a spelling suggestion
  // and related searches to go on with.
  const { json } = await ask('GET /api/v3/search/photos?query=zzzz')
  expect(json).toMatchObject({
    data: [],
    pagination: { current_page: 1, total_pages: 1, total_results: 0 },
    meta: {
      total_results: { photos: 0, videos: 0, users: 0 },
      spelling_suggestion: expect.any(String),
    },
  })
  expect(json.meta.related_searches).not.toEqual([])
})

test('the newcomer sees empty lists', async () => {
  expect(tell(await ask('GET /api/v3/me/media', NEW))).toBe('0 things on 1 pages')
})
