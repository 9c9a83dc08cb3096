/*
 * Shows the screen of collection 5 under a service that fails, recovers or cannot be reached, and
 * checks when its name may appear. The name can come from two places, the list of the user's
 * collections or the collection's own record, and `open` decides which of them has been loaded
 * before the screen is drawn.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import CollectionScreen from '../../app/collections/CollectionScreen'
import { CONNECTION_CHANGE, getCollectionMedia, getMyCollections } from '../../app/core/actions'
import { type Answer, startApp } from '../app'
import { collection, medium, page } from '../state/samples'

const sea = collection('5', { title: 'Sea' })

/** Opens the collection from a list that was loaded before, or from a link. */
async function open(isHeld: boolean, answer: (request: string) => Answer, isConnected = true) {
  const app = startApp({
    token: 'a',
    // The list succeeds in each test; `answer` decides about the other requests, so a collection
    // can be known by name and still fail to load.
    answer: (request) => (request.includes('/me/collections') ? page([sea]) : answer(request)),
  })
  const settle = async () => {
    await app.settle()
  }
  const connect = (payload: boolean) =>
    act(() => void app.dispatch({ type: CONNECTION_CHANGE, payload }))
  // The connection is set before anything is asked for, so the offline case has no earlier answer
  // to draw on.
  connect(isConnected)
  if (isHeld) app.dispatch(getMyCollections())
  await settle()
  app.dispatch(getCollectionMedia('5'))
  render(
    <Provider store={app}>
      <CollectionScreen route={{ key: 'a', routeName: 'Collection', params: { id: '5' } }} />
    </Provider>,
  )
  await settle()
  return { settle, connect }
}

test('a collection that was deleted since has neither a name nor anything to share', async () => {
  await open(true, () => 404)
  expect(screen.getByRole('alert')).toBeTruthy()
  // The list did supply this name, but the 404 overrules what is held.
  expect(screen.queryByText('Sea')).toBeNull()
  expect(screen.queryByRole('button', { name: 'Share' })).toBeNull()
})

test.each([true, false])(
  'one that failed comes back with its name, known before: %s',
  async (isHeld) => {
    // Read anew at each request, so changing it later turns the retry into a success without
    // another store.
    let isDown = true
    const { settle } = await open(isHeld, (request) => {
      if (isDown) return 500
      return request.includes('/media') ? page([medium('7', { title: 'Wave' })]) : { data: sea }
    })
    expect(screen.queryByText('Sea') !== null).toBe(isHeld)
    isDown = false
    fireEvent.press(screen.getByRole('button', { name: 'Try again' }))
    await settle()
    expect(screen.getByText('Sea')).toBeTruthy()
    expect(screen.getByRole('button', { name: 'Wave' })).toBeTruthy()
  },
)

test('one that was opened offline has its name once there is a connection', async () => {
  const answer = (request: string) => (request.includes('/media') ? page([]) : { data: sea })
  const { settle, connect } = await open(false, answer, false)
  // Nothing is pressed here: the return of the connection has to start the loading by itself.
  connect(true)
  await settle()
  expect(screen.getByText('Sea')).toBeTruthy()
})
