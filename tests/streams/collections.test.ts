import {
  type Action,
  AUTH_OUT,
  AUTH_UPDATE,
  addToCollection,
  COLLECTION_INFO_GET,
  COLLECTION_MEDIA_ADD,
  getMyCollections,
  MY_COLLECTIONS_CREATE,
  MY_COLLECTIONS_EDIT,
  MY_COLLECTIONS_REMOVE,
  mediaResponse,
  removeFromCollection,
} from '../../app/core/actions'
import { getCollectionById } from '../../app/state/collectionDetails'
import { getFormError } from '../../app/state/errors'
import { getMediaById } from '../../app/state/media/media'
import { type Answer, startApp } from '../app'
import { collection, medium, page } from '../state/samples'

const refused = Response.json({ error_messages: ['Not yours.'] }, { status: 403 })

/** The own collections "sea" and "sky" are there; then the service answers as given. */
async function open(answer: Answer | ((request: string) => Answer)) {
  const own = page([collection('sea'), collection('sky')])
  let isOpen = false
  const next = (request: string) => (typeof answer === 'function' ? answer(request) : answer)
  const app = startApp({ answer: (request) => (isOpen ? next(request) : own), token: 'a' })
  app.dispatch(getMyCollections())
  await app.settle()
  isOpen = true
  app.requests.length = 0
  app.sent.length = 0
  return app
}

const bodies = ({ sent }: Awaited<ReturnType<typeof open>>) =>
  sent.map(({ body }) => JSON.parse(String(body)))

test('edits are sent together a second after the last, for each collection', async () => {
  const app = await open(200)
  const type = MY_COLLECTIONS_EDIT
  app.dispatch({ type, id: 'sea', field: 'title', value: 'Waves' })
  app.dispatch({ type, id: 'sky', field: 'title', value: 'Clouds' })
  await app.settle(900)
  app.dispatch({ type, id: 'sea', field: 'private', value: true })
  await app.settle(900)
  expect(bodies(app)).toMatchObject([{ id: 'sky', title: 'Clouds' }])
  await app.settle()
  expect(bodies(app)[1]).toMatchObject({ id: 'sea', title: 'Waves', private: true })
})

test('edits outlast a load that comes before they are sent', async () => {
  let sea = collection('sea')
  const app = await open(() => ({ data: sea }))
  const edits = { title: 'Waves', private: true }
  app.dispatch({ type: MY_COLLECTIONS_EDIT, id: 'sea', field: 'title', value: 'Waves' })
  app.dispatch({ type: MY_COLLECTIONS_EDIT, id: 'sea', field: 'private', value: true })
  app.dispatch({ type: COLLECTION_INFO_GET, id: 'sea' })
  await app.settle(100)
  sea = { ...sea, attributes: { ...sea.attributes, ...edits } }
  await app.settle()
  expect(JSON.parse(String(app.sent[1]?.body))).toMatchObject(edits)
  expect(getCollectionById(app.getState(), 'sea')).toMatchObject(edits)
})

test.each<Answer>([refused, 500, 'no connection'])(
  'a collection that could not be deleted comes back',
  async (answer) => {
    const app = await open((request) =>
      request.startsWith('DELETE') ? answer : page([collection('sea'), collection('sky')]),
    )
    app.dispatch({ type: MY_COLLECTIONS_REMOVE, id: 'sky' })
    expect(app.getState().myCollections.pages).toEqual({ 1: ['sea'] })
    await app.settle()
    expect(app.getState().myCollections).toMatchObject({
      pages: { 1: ['sea', 'sky'] },
      pagination: { total_results: 2 },
    })
    expect(app.getState().alerts.global).toHaveLength(1)
  },
)

describe('a new collection', () => {
  const create = (onSuccess: () => void, onReject?: () => void): Action => ({
    type: MY_COLLECTIONS_CREATE,
    payload: { title: 'Snow', description: null, private: true },
    meta: { onSuccess, onReject },
  })

  test('heads the list, and its maker hears of it', async () => {
    const onSuccess = jest.fn()
    const app = await open({ data: collection('snow') })
    app.dispatch(create(onSuccess))
    await app.settle()
    expect(app.getState().myCollections.pages[0]).toEqual(['snow'])
    expect(onSuccess).toHaveBeenCalledWith({ id: 'snow' })
  })

  test.each([
    { who: 'by its maker', count: 1 },
    { who: 'by the next person', isOther: true, count: 2 },
  ])('whose answer got lost is made $count times when it is wanted again $who', async (row) => {
    const fields = { title: 'Snow', private: true }
    const found = [collection('ice', { ...fields, private: false }), collection('snow', fields)]
    const app = await open((request) => (request.startsWith('GET') ? page(found) : 'no connection'))
    const onSuccess = jest.fn()
    app.dispatch(create(() => {}))
    await app.settle()
    if (row.isOther) {
      const auth = { token: 'b', id: '2', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }
      app.dispatch({ type: AUTH_OUT, noReq: true })
      app.dispatch({ type: AUTH_UPDATE, auth })
    }
    app.dispatch(create(onSuccess))
    await app.settle()
    expect(app.requests.filter((request) => request.startsWith('POST'))).toHaveLength(row.count)
    expect(onSuccess.mock.calls).toEqual(row.isOther ? [] : [[{ id: 'snow' }]])
  })

  test.each<Answer>([refused, 500, 'no connection', new Response('<'), {}])(
    'is not made on %j, and the form says why',
    async (answer) => {
      const onSuccess = jest.fn()
      const onReject = jest.fn()
      const app = await open(answer)
      app.dispatch(create(onSuccess, onReject))
      await app.settle()
      expect(app.getState().myCollections.pages[0]).toBeUndefined()
      expect(getFormError(app.getState(), 'collections').error_messages).toHaveLength(1)
      expect(onSuccess).not.toHaveBeenCalled()
      expect(onReject).toHaveBeenCalledTimes(1)
    },
  )

  test('is none of the next person', async () => {
    const app = await open({ data: collection('snow') })
    app.dispatch(create(() => {}))
    app.dispatch({ type: AUTH_OUT, noReq: true })
    await app.settle()
    expect(app.getState().myCollections.pages).toEqual({})
  })
})

describe('a medium', () => {
  const put = 'PUT /api/v3/collections/sea/media/7'
  const take = 'DELETE /api/v3/collections/sky/media/7'
  const read = 'GET /api/v2/collections/sea'

  test.each<[string, Action, Answer, string[], string[]]>([
    [
      'is collected',
      addToCollection('7', 'sea'),
      { data: collection('sea') },
      [put, read],
      ['sky', 'sea'],
    ],
    ['is not collected after all', addToCollection('7', 'sea'), refused, [put], ['sky']],
    ['stays where it is', removeFromCollection('7', 'sky'), 'no connection', [take], ['sky']],
  ])('%s', async (_, change, answer, requests, held) => {
    const app = await open(answer)
    app.dispatch(mediaResponse(medium('7', { collection_ids: ['sky'] })))
    app.dispatch(change)
    const getHolders = () => getMediaById(app.getState(), '7')?.collection_ids
    expect(getHolders()).toEqual(change.type === COLLECTION_MEDIA_ADD ? ['sky', 'sea'] : [])
    await app.settle()
    expect(app.requests).toEqual(requests)
    expect(getHolders()).toEqual(held)
    expect(getCollectionById(app.getState(), 'sky')?.collection_media_count).toBe(1)
  })
})
