import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { getMeetups, navigate } from '../../app/core/actions'
import type { MeetupEvent } from '../../app/core/api'
import MeetupEventCard from '../../app/events/meetup/MeetupEventCard'
import MeetupEventCardMedium from '../../app/events/meetup/MeetupEventCardMedium'
import MeetupEventCardSmall from '../../app/events/meetup/MeetupEventCardSmall'
import { startApp } from '../app'
import { meetup, page } from '../state/samples'

const cards = [MeetupEventCard, MeetupEventCardMedium, MeetupEventCardSmall]

async function open(fields: Partial<MeetupEvent['attributes']>) {
  const app = startApp({ answer: page([meetup('3', fields)]) })
  app.dispatch(getMeetups())
  await app.settle()
  render(
    <Provider store={app}>
      {cards.map((Card, index) => (
        <Card key={String(index)} id="3" />
      ))}
    </Provider>,
  )
  return app
}

test('every card opens its meetup', async () => {
  const app = await open({})
  for (const card of screen.getAllByRole('button')) fireEvent.press(card)
  const opened = app.actions.filter(({ type }) => type === navigate('MeetupEvent').type)
  expect(opened).toEqual(cards.map(() => navigate('MeetupEvent', { id: '3' })))
})

test.each<[string, Partial<MeetupEvent['attributes']>, RegExp]>([
  ['on the clocks of the place', { time_zone: 'Europe/Oslo' }, /^Tue, Dec 17, 2024, 1:00 PM/],
  ['as a day where the place has no clock', {}, /^Tue Dec 17 2024/],
  ['as a day where its clock is unknown', { time_zone: 'Moon/Crater' }, /^Tue Dec 17 2024/],
])('the time shows %s', async (_, fields, text) => {
  // At noon it is the same day nearly everywhere, wherever the tests run.
  await open({ start_at: '2024-12-17T12:00:00Z', ...fields })
  expect(screen.getAllByText(text)).toHaveLength(cards.length)
})
