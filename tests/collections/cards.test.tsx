/*
 * Draws the user's collections as cards in their sizes, joined to a real store by
 * `connectMyCollections`. Without a medium a card is a button that opens its collection; with a
 * `mediaId` it becomes a checkbox for that medium. `open` loads the medium and the list first, so
 * the cards start from what the store holds.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Provider } from 'react-redux'
import { MediumCard } from '../../app/collections/CollectionCardMedium'
import { CollectionList } from '../../app/collections/CollectionList'
import { connectMyCollections } from '../../app/collections/connectMyCollections'
import { getMyCollections, mediaResponse, navigate } from '../../app/core/actions'
import { startApp } from '../app'
import { collection, medium, page } from '../state/samples'

const MyCollections = connectMyCollections(CollectionList)

async function open(props: Partial<ComponentProps<typeof MyCollections>>) {
  const sea = collection('sea', { title: 'Sea' })
  // Some answers have null in place of an empty list.
  Object.assign(sea.attributes, { preview_images: null })
  const own = page([sea, collection('sky', { title: 'Sky' })])
  const app = startApp({ token: 'a', answer: own })
  // The medium's own `collection_ids` is what makes Sky start out checked and Sea unchecked.
  app.dispatch(mediaResponse(medium('7', { collection_ids: ['sky'] })))
  app.dispatch(getMyCollections())
  render(
    <Provider store={app}>
      <MyCollections empty={null} {...props} />
    </Provider>,
  )
  await app.settle()
  return app
}

test.each(['large', 'medium', 'small'] as const)('a %s card opens its collection', async (size) => {
  const app = await open({ size })
  fireEvent.press(screen.getByRole('button', { name: /Sea/ }))
  expect(app.actions).toContainEqual(navigate('Collection', { id: 'sea' }))
})

test.each(['medium', 'small'] as const)(
  'a %s card tells whether it has a medium, and a press changes that at once',
  async (size) => {
    await open({ size, mediaId: '7' })
    const press = (name: RegExp) => fireEvent.press(screen.getByRole('checkbox', { name }))
    expect(screen.getByRole('checkbox', { name: /Sky/ })).toBeChecked()
    // No settling follows these presses, so the checks below hold only if the cards change before
    // the service has answered.
    press(/Sky/)
    press(/Sea/)
    expect(screen.getByRole('checkbox', { name: /Sky/ })).not.toBeChecked()
    expect(screen.getByRole('checkbox', { name: /Sea/ })).toBeChecked()
    // `getByText` throws when several texts match, so exactly one card has a count of 2 at this
    // point.
    expect(screen.getByText(/^2 /)).toBeTruthy()
    press(/Sea/)
    expect(screen.getByRole('checkbox', { name: /Sea/ })).not.toBeChecked()
  },
)

test('other sets stand before the collections, unless they would hide', async () => {
  // Three cases of an extra card: without `hideIfEmpty` it shows even with no count, with it and
  // no count it hides, and with it and a count of 3 it shows. The first title also has to be
  // translated.
  await open({
    renderedItems: [
      <MediumCard key="likes" title="translation:user.your_likes" />,
      <MediumCard key="downloads" title="Downloads" hideIfEmpty />,
      <MediumCard key="featured" title="Featured" hideIfEmpty collection_media_count={3} />,
    ],
  })
  // Matches come in the order of the tree, so one comparison covers both the order and the absence
  // of Downloads.
  const titles = screen.getAllByText(/^(Your likes|Downloads|Featured|Sea|Sky)$/)
  expect(titles.map(({ props }) => props.children)).toEqual([
    'Your likes',
    'Featured',
    'Sea',
    'Sky',
  ])
})
