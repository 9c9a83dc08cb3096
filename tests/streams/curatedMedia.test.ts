import { curatedMedia } from '../../app/core/actions'
import { getItems, isLastPage } from '../../app/state/lists/listView'
import { startApp } from '../app'
import { medium } from '../state/samples'

const feed = (id: string, cursor: string) => ({
  data: [medium(id)],
  pagination: { cursor, more_data: true },
})
const first = feed('1', '2026-01-05T12:00:00Z')
const second = feed('2', '2026-01-04T12:00:00Z')
const cursor = first.pagination.cursor

/** Answers in turn, and asks for the first two pages. */
async function openFeed(...more: object[]) {
  const answers = [first, second, ...more]
  const app = startApp({ answer: () => answers.shift() ?? 404 })
  app.dispatch(curatedMedia())
  await app.settle()
  app.dispatch(curatedMedia(cursor))
  await app.settle()
  return app
}

test('the feed goes on from the cursor of its last page', async () => {
  const app = await openFeed()
  expect(app.requests).toEqual([
    'GET /api/v2/feed',
    `GET /api/v2/feed?seed=${encodeURIComponent(cursor)}`,
  ])
  expect(Object.values(app.getState().curatedMedia.pages)).toEqual([['1'], ['2']])
})

test.each([
  ['stays when it is the same', first, [['1'], ['2']]],
  ['begins anew when the editors have added to it', feed('3', '2026-01-06T12:00:00Z'), [['3']]],
])('the feed, opened again, %s', async (_, answer, pages) => {
  const app = await openFeed(answer)
  app.dispatch(curatedMedia())
  await app.settle()
  expect(app.requests).toHaveLength(3)
  expect(Object.values(app.getState().curatedMedia.pages)).toEqual(pages)
})

test.each([
  ['the page before', first],
  ['itself', { ...feed('3', second.pagination.cursor) }],
  ['newer ones', feed('3', '2026-01-06T12:00:00Z')],
  ['nowhere', { data: [medium('3')] }],
  ['media that are there, under a cursor of its own', feed('1', '2026-01-03T12:00:00Z')],
])('the feed ends where the last page leads back to %s', async (_, answer) => {
  const app = await openFeed(answer)
  app.dispatch(curatedMedia(second.pagination.cursor))
  await app.settle()
  expect(isLastPage(app.getState(), 'curatedMedia')).toBe(true)
  expect(getItems(app.getState(), 'curatedMedia').slice(0, 2)).toEqual(['1', '2'])
})
