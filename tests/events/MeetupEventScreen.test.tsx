import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ExpoCalendarEvent, getCalendarPermissions, getDefaultCalendarSync } from 'expo-calendar'
import { Alert } from 'react-native'
import { Provider } from 'react-redux'
import {
  getMeetupPage,
  ME_LOADED,
  MEETUPEVENTS_CALENDAR_SET,
  MEETUPEVENTS_INTEREST,
  REHYDRATE,
} from '../../app/core/actions'
import type { MeetupEvent } from '../../app/core/api'
import { FocusContext } from '../../app/core/navigation/focus'
import MeetupEventScreen from '../../app/events/meetup/MeetupEventScreen'
import { askBackListeners } from '../../app/platform/backListeners'
import { getMeetupEventById } from '../../app/state/events/meetupEventDetails'
import { type Answer, startApp } from '../app'
import { currentUser, meetup, page, user } from '../state/samples'

jest.mock('expo-calendar', () => ({
  getCalendarPermissions: jest.fn(async () => ({ status: 'granted' })),
  requestCalendarPermissions: async () => ({ status: 'denied' }),
  getDefaultCalendarSync: jest.fn(),
  ExpoCalendarEvent: { get: jest.fn() },
}))

const place = { name: 'Pier', city: 'Lima', country: 'Peru', google_place_id: 'p' }
const route = { key: 'meetup', routeName: 'MeetupEvent', params: { id: '3' } } as const

type Start = {
  fields?: Partial<MeetupEvent['attributes']>
  isHost?: boolean
  isVisitor?: boolean
  /** Wanted to join before signing in. */
  isInterested?: boolean
  answer?: Answer
  /** How often the service has no ticket yet. */
  lateTickets?: number
}

/** The page of a meetup, opened by a member who knows nothing of it yet. */
async function open({ fields, isHost = false, answer = 404, lateTickets = 0, ...who }: Start = {}) {
  const { isVisitor, isInterested } = who
  const data = {
    ...meetup('3', { location: place as never, time_zone: 'America/Lima', ...fields }),
    meta: { policy: { check_in_user: isHost } },
  }
  const app = startApp({
    token: isVisitor ? undefined : 'a',
    answer: (request) => {
      if (request === 'GET /api/v3/events/3') return { data }
      if (request.includes('/attendees')) return page([user('7')])
      if (!request.endsWith('/ticket')) return answer
      return lateTickets-- > 0 ? 404 : ticket.clone()
    },
  })
  if (isInterested) app.dispatch({ type: MEETUPEVENTS_INTEREST, id: '3' })
  if (!isVisitor) app.dispatch({ type: ME_LOADED, payload: currentUser({ max: 1, remaining: 1 }) })
  const draw = (isFocused: boolean) => (
    <Provider store={app}>
      <FocusContext value={isFocused}>
        <MeetupEventScreen route={route} />
      </FocusContext>
    </Provider>
  )
  const { rerender } = render(draw(true))
  await act(async () => void app.dispatch(getMeetupPage('3')))
  await app.settle()
  return {
    ...app,
    press: (name: string) => fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!),
    focus: (isFocused: boolean) => rerender(draw(isFocused)),
    leave: () => rerender(<Provider store={app}>{null}</Provider>),
  }
}
const ticket = new Response('PNG', { headers: { 'Content-Type': 'image/png' } })
const refused = Response.json({ error_messages: ['It is full.'] }, { status: 403 })
const button = (name: string) => screen.queryByRole('button', { name })

test('who attends is told when the service has agreed, and gets a ticket, be it late', async () => {
  const { press, settle } = await open({ answer: new Response('OK'), lateTickets: 3 })
  press('Get a free ticket')
  await settle()
  press('Confirm')
  expect(button('Confirm')).toBeBusy()
  expect(screen.queryByText('You’re on the list!')).toBeNull()
  await settle()
  expect(screen.getByText('You’re on the list!')).toBeTruthy()
  press('Continue')
  await settle(2000)
  expect(button('You’re going')).toBeDisabled()
  expect(button('Ticket')).toBeNull()
  await settle(15_000)
  expect(button('Ticket')).toBeTruthy()
})

test('a ticket outlasts the app: there may be no connection at the entrance', async () => {
  const { getState } = await open({ fields: { joined: true } })
  const { auth, meetupEventDetails } = getState()
  const app = startApp({ answer: 'no connection' })
  app.dispatch({ type: REHYDRATE, payload: { auth, meetupEventDetails } })
  screen.rerender(
    <Provider store={app}>
      <MeetupEventScreen route={route} />
    </Provider>,
  )
  await app.settle()
  expect(button('Ticket')).toBeTruthy()
  // It may have ended meanwhile.
  expect(app.requests).toEqual(['GET /api/v3/events/3/ticket'])
})

test.each([refused, 'no connection'] as const)(
  'nothing is celebrated after a refusal: %j',
  async (answer) => {
    const { press, settle } = await open({ answer })
    press('Get a free ticket')
    await settle()
    press('Confirm')
    await settle(2000)
    expect(button('Confirm')).toBeNull()
    expect(screen.queryByText('You’re on the list!')).toBeNull()
    expect(button('Get a free ticket')).toBeEnabled()
    expect(button('Ticket')).toBeNull()
  },
)

test('the toast of a leave leaves the sheet alone that was opened since', async () => {
  const { press, settle, requests } = await open({
    fields: { joined: true, status: 'joined' },
    answer: 204,
  })
  press('Leave event')
  await settle()
  press('Leave event')
  await settle(1500)
  expect(screen.getByText('You have left this event.')).toBeTruthy()
  expect(button('Ticket')).toBeNull()
  expect(requests.filter((request) => request.endsWith('/ticket'))).toHaveLength(1)
  press('Get a free ticket')
  await settle(5000)
  expect(button('Confirm')).toBeTruthy()
})

const joined = { joined: true, status: 'joined' } as const
test.each<[string, Start, boolean]>([
  ['a member who wanted to join', {}, true],
  ['who backed out of signing in', { isVisitor: true }, false],
  ['who has joined already', { fields: joined }, false],
  ['the host', { isHost: true }, false],
  ['whoever is too late', { fields: { temporal_status: 'past' } }, false],
  ['a member who only looks', { isInterested: false }, false],
])('the sheet opens by itself for %s: %j, %s', async (_, start, opens) => {
  const { settle } = await open({ isInterested: true, ...start })
  await settle(1500)
  expect(button('Confirm') !== null).toBe(opens)
})

test('who was asked to join and didn’t is not asked again at the next visit', async () => {
  const { press, leave, focus, settle } = await open({ isInterested: true })
  await settle(1500)
  press('Go back')
  leave()
  focus(true)
  await settle(1500)
  expect(button('Confirm')).toBeNull()
})

test('a step back closes the list of attendees, but not from beneath another screen', async () => {
  const { press, focus, settle } = await open()
  expect(askBackListeners()).toBe(false)
  press('See all attendees')
  expect(screen.queryByText('Date')).toBeNull()
  focus(false)
  expect(askBackListeners()).toBe(false)
  focus(true)
  act(() => void expect(askBackListeners()).toBe(true))
  await settle()
  expect(screen.getByText('Date')).toBeTruthy()
})

test('a meetup that can’t be had leaves the way back, and nothing to attend', async () => {
  const app = startApp({ token: 'a' })
  render(
    <Provider store={app}>
      <MeetupEventScreen route={route} />
    </Provider>,
  )
  await act(async () => void app.dispatch(getMeetupPage('3')))
  await app.settle()
  expect(button('Try again')).toBeTruthy()
  expect(button('Go back')).toBeTruthy()
  expect(button('Attend')).toBeNull()
})

test('a meetup is put into the calendar once, with an answer either way', async () => {
  const alert = jest.spyOn(Alert, 'alert')
  const createEvent = jest
    .fn()
    .mockRejectedValueOnce(new Error())
    .mockResolvedValue({ id: 'entry' })
  jest.mocked(getDefaultCalendarSync).mockReturnValue({ createEvent } as never)
  const { press, settle } = await open()

  for (const title of ['Error', 'Success']) {
    press('Add to calendar')
    await settle()
    expect(alert.mock.lastCall?.[0]).toBe(title)
  }
  expect(createEvent).toHaveBeenLastCalledWith({
    title: 'A walk at dawn',
    location: 'Pier',
    startDate: expect.any(String),
    endDate: expect.any(String),
  })
  expect(button('Remove from calendar')).toBeTruthy()
})

test('whoever has just refused the calendar is led to the settings of the phone', async () => {
  jest.mocked(getCalendarPermissions).mockResolvedValueOnce({ status: 'undetermined' } as never)
  const { press, settle } = await open()
  press('Add to calendar')
  await settle()
  expect(button('Open settings')).toBeTruthy()
})

test.each<[string, object | Error, string | null]>([
  ['is there', { delete: async () => {} }, null],
  ['is gone', Object.assign(new Error(), { code: 'ERR_EVENT_NOT_FOUND' }), null],
  ['stays', { delete: () => Promise.reject(new Error()) }, 'entry'],
])('the calendar entry is forgotten only when it is gone: it %s', async (_, entry, reference) => {
  const alert = jest.spyOn(Alert, 'alert').mockClear()
  jest
    .mocked(ExpoCalendarEvent.get)
    .mockImplementation(
      async () => (entry instanceof Error ? Promise.reject(entry) : entry) as never,
    )
  const { press, settle, ...app } = await open()
  act(
    () =>
      void app.dispatch({ type: MEETUPEVENTS_CALENDAR_SET, id: '3', meta: { reference: 'entry' } }),
  )
  press('Remove from calendar')
  await settle()
  expect(getMeetupEventById(app.getState(), '3')?.calendarRef).toBe(reference)
  expect(alert).toHaveBeenCalledTimes(reference ? 1 : 0)
})
