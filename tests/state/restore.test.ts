import {
  type Action,
  AUTH_OUT,
  AUTH_UPDATE,
  COMMUNITY_POSTS_CREATE_SUBMIT,
  FLUSH,
  ME_DOWNLOADS_ADD,
  MEDIA_DOWNLOAD,
  MEDIA_LOADED_MULTI,
  MEETUPEVENTS_CHECKIN_LOAD,
  MEETUPEVENTS_CHECKIN_SEEN,
  MEETUPEVENTS_LOAD,
  MEETUPEVENTS_TICKET_LOAD,
  REHYDRATE,
  SETTINGS_CHANGE,
  USER_BLOCK,
} from '../../app/core/actions'
import type { AppState } from '../../app/state'
import { getCheckIns } from '../../app/state/events/meetupEventCheckIn'
import { getMeetupEventById } from '../../app/state/events/meetupEventDetails'
import { getItems } from '../../app/state/lists/listView'
import { getDownloadedFile, getDownloadProgress, Progress } from '../../app/state/media/downloads'
import { getMediaById } from '../../app/state/media/media'
import { dropExpired } from '../../app/state/persistence'
import { getSetting } from '../../app/state/settings'
import { isSignedIn } from '../../app/state/users/auth'
import { isUserBlocked } from '../../app/state/users/blockedUsers'
import { after, medium, meetup, page } from './samples'

const auth = { token: 't', id: '1', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }
const ticket = (token: string) =>
  ({
    type: MEETUPEVENTS_CHECKIN_LOAD,
    id: '3',
    payload: { id: '3', ticket: token, status: 'checked_in', user_id: '2', checked_on: 1 },
  }) as const

/** The state is stored as JSON, which loses everything else. */
const restart = (before: AppState, now = after([])) =>
  after([{ type: REHYDRATE, payload: JSON.parse(JSON.stringify(before)) }], now)

test('after a restart everything is as it was, but for what was under way', () => {
  const before = after([
    { type: AUTH_UPDATE, auth },
    { type: MEDIA_LOADED_MULTI, payload: page([medium('7')]) },
    { type: USER_BLOCK, id: '9' },
    { type: MEDIA_DOWNLOAD, id: '7' },
    { type: ME_DOWNLOADS_ADD, id: '7', payload: '/photos/7.jpg' },
    { type: MEDIA_DOWNLOAD, id: '8' },
    { type: SETTINGS_CHANGE, field: 'uploadAgreement', value: true },
    {
      type: COMMUNITY_POSTS_CREATE_SUBMIT,
      id: '1',
      communityId: '1',
      body: { description: '', medium_ids: [] },
    },
  ])
  // With a subscriber, the progress is a stream that can't be stored as JSON.
  getDownloadProgress(before, '8')?.subscribe()

  const state = restart(before)
  expect(isSignedIn(state)).toBe(true)
  expect(getMediaById(state, '7')).toEqual(getMediaById(before, '7'))
  expect(isUserBlocked(state, '9')).toBe(true)
  expect(getDownloadedFile(state, '7')).toBe('/photos/7.jpg')
  expect(getSetting(state, 'uploadAgreement')).toBe(true)

  expect(getDownloadProgress(state, '8')).toBeUndefined()
  expect(getSetting(state, 'isSubmittingPost')).toBeFalsy()
})

test('what was loaded last is saved, however long the app has been running', () => {
  jest.useFakeTimers()
  const load = (id: string) => ({ type: MEDIA_LOADED_MULTI, payload: page([medium(id)]) }) as const
  const before = after([load('7')])
  jest.advanceTimersByTime(13 * 3_600_000)
  const state = after([load('8')], before)
  expect(dropExpired(JSON.parse(JSON.stringify(state.media)))).toHaveProperty('groups')
  jest.useRealTimers()
})

test('a ticket is there weeks later, and so is the list that leads to its meetup', () => {
  jest.useFakeTimers()
  const days = (count: number) => jest.advanceTimersByTime(count * 24 * 3_600_000)
  const meetups: Action = {
    type: MEETUPEVENTS_LOAD,
    payload: page([meetup('3', { joined: true })]),
    meta: {},
  }
  const ticket = 'data:image/png;base64,UE5H'
  const first = after([meetups])
  days(80)
  const before = after(
    [meetups, { type: MEETUPEVENTS_TICKET_LOAD, id: '3', payload: ticket }],
    first,
  )
  days(60)
  const payload = dropExpired(JSON.parse(JSON.stringify(before))) as AppState
  const state = after([{ type: REHYDRATE, payload }])
  expect(getItems(state, 'meetupEvents')).toEqual(['3'])
  expect(getMeetupEventById(state, '3')?.ticketImage).toBe(ticket)
  jest.useRealTimers()
})

test('what began before the saved state was read goes on', () => {
  const now = after([
    { type: MEDIA_DOWNLOAD, id: '8' },
    { type: SETTINGS_CHANGE, field: 'downloadWidth', value: '640' },
  ])
  const state = restart(
    after([{ type: SETTINGS_CHANGE, field: 'cellularOptOut', value: true }]),
    now,
  )
  expect(getDownloadProgress(state, '8')).toBeInstanceOf(Progress)
  expect(state.settings).toMatchObject({ downloadWidth: '640', cellularOptOut: true })
})

test('what was too old comes back empty, and the app starts signed out', () => {
  const expired = JSON.parse('{"auth":{},"media":{},"users":{},"meetupEventDetails":{}}')
  const state = after([{ type: REHYDRATE, payload: expired }])
  expect(isSignedIn(state)).toBe(false)
  expect(getMediaById(state, '7')).toBeUndefined()
  const loaded = after([{ type: MEDIA_LOADED_MULTI, payload: page([medium('7')]) }], state)
  expect(getMediaById(loaded, '7')).toBeDefined()
})

test.each(['abc', 'constructor', '__proto__'])('the scan of the ticket "%s" is kept', (token) => {
  const seen = { type: MEETUPEVENTS_CHECKIN_SEEN, id: '3', payload: { ticket: token } } as const
  expect(getCheckIns(after([seen]), '3')).toBeUndefined()

  const state = after([seen], restart(after([ticket(token)])))
  expect(Object.entries(getCheckIns(state, '3') ?? {})).toEqual([
    [token, expect.objectContaining({ ticket: token, seen: true })],
  ])
})

test.each([
  { action: { type: AUTH_OUT }, keepsMedia: true },
  { action: { type: FLUSH }, keepsMedia: false },
] as const)('$action.type ends the session and keeps the media: $keepsMedia', (row) => {
  const before = after([
    { type: AUTH_UPDATE, auth },
    { type: MEDIA_LOADED_MULTI, payload: page([medium('7')]) },
    { type: SETTINGS_CHANGE, field: 'myCommunityId', value: '1' },
    { type: SETTINGS_CHANGE, field: 'uploadAgreement', value: true },
  ])
  const state = after([row.action], before)
  expect(isSignedIn(state)).toBe(false)
  expect(getMediaById(state, '7') !== undefined).toBe(row.keepsMedia)
  expect(state.settings).toMatchObject({ myCommunityId: null, uploadAgreement: true })
})
