import { act, render } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import {
  type Action,
  COLLECTION_MEDIA_LOAD,
  getCollectionMedia,
  likeMedium,
} from '../../app/core/actions'
import { createStore } from '../../app/core/store'
import { reducer } from '../../app/state'
import { mapForScrollLoad } from '../../app/state/lists/connectList'
import { medium, page } from './samples'

type Props = { items: readonly string[]; onTrigger?: () => void }

test('a list on screen asks for its next page, and is drawn again only when it changes', () => {
  const sent: Action[] = []
  const store = createStore(reducer, {
    record: (actionStream) => actionStream.subscribe((action) => sent.push(action)),
  })
  const drawn: Record<string, Props[]> = { '1': [], '2': [] }
  const Grid = mapForScrollLoad(
    'collectionMedia',
    getCollectionMedia,
  )(({ id, items, onTrigger }: Props & { id: string }) => {
    drawn[id]?.push({ items, onTrigger })
    return null
  })
  render(
    <Provider store={store}>
      <Grid id="1" />
      <Grid id="2" />
    </Provider>,
  )
  const load = (id: string, number: number, ...ids: string[]) =>
    act(() =>
      store.dispatch({
        type: COLLECTION_MEDIA_LOAD,
        meta: { id },
        payload: page(
          ids.map((id) => medium(id)),
          number,
        ),
      }),
    )

  load('1', 1, 'a')
  load('2', 1, 'b')
  act(() => store.dispatch(likeMedium('a')))
  expect(drawn['1']?.map(({ items }) => items)).toEqual([[], ['a']])
  expect(drawn['2']?.map(({ items }) => items)).toEqual([[], ['b']])

  sent.length = 0
  act(() => drawn['1']?.at(-1)?.onTrigger?.())
  expect(sent).toEqual([getCollectionMedia('1', 2)])

  load('1', 9, 'c')
  sent.length = 0
  act(() => drawn['1']?.at(-1)?.onTrigger?.())
  expect(sent).toEqual([])
})
