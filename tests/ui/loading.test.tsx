import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { CONNECTION_CHANGE, getMeLikes } from '../../app/core/actions'
import { mapForScrollLoad } from '../../app/state/lists/connectList'
import type { Paging } from '../../app/state/loadStatus'
import { PagedList } from '../../app/ui/loading/PagedList'
import { type Answer, startApp } from '../app'
import { medium, page } from '../state/samples'

const Likes = mapForScrollLoad(
  'myLikes',
  getMeLikes,
)((list: Paging & { items: readonly string[] }) => (
  <PagedList
    {...list}
    renderItem={({ item }) => <Text>Photo {item}</Text>}
    empty={<Text>No likes yet</Text>}
  />
))

async function open(answers: Answer[]) {
  const app = startApp({ answer: () => answers.shift() ?? 404 })
  render(
    <Provider store={app}>
      <Likes />
    </Provider>,
  )
  const dispatch = async (...[action]: Parameters<typeof app.dispatch>) => {
    act(() => void app.dispatch(action))
    await app.settle()
  }
  return { dispatch, settle: app.settle }
}

const first = page([medium('1')])
const failed = 'Something went wrong while loading.'

test.each<Answer>([503, 408, 404, 'no connection', new Response('<html>')])(
  'a list that fails by %p says so, and can be asked for again',
  async (fault) => {
    const { dispatch, settle } = await open([fault, fault, first, fault, page([medium('2')], 2)])
    const retry = async () => {
      fireEvent.press(screen.getByRole('button', { name: 'Try again' }))
      await settle()
    }
    await dispatch(getMeLikes())
    expect(screen.getByRole('alert')).toHaveTextContent(failed)
    await retry()
    expect(screen.getByRole('alert')).toHaveTextContent(failed)
    await retry()
    expect(screen.getByText('Photo 1')).toBeTruthy()
    expect(screen.queryByRole('alert')).toBeNull()

    await dispatch(getMeLikes(2))
    expect(screen.getByText('Photo 1')).toBeTruthy()
    expect(screen.getByRole('alert')).toHaveTextContent(failed)
    await retry()
    expect(screen.getByText('Photo 2')).toBeTruthy()
    expect(screen.queryByRole('alert')).toBeNull()
  },
)

test('an empty list says so, and only a missing connection reads "offline"', async () => {
  const { dispatch } = await open([page([])])
  await dispatch({ type: CONNECTION_CHANGE, payload: false })
  await dispatch(getMeLikes())
  expect(screen.getByRole('alert')).toHaveTextContent('You’re offline')
  expect(screen.queryByRole('button')).toBeNull()

  await dispatch({ type: CONNECTION_CHANGE, payload: true })
  expect(screen.getByText('No likes yet')).toBeTruthy()
})
