/*
 * Sends actions and named events through the real analytics code and compares what reaches a
 * recording tracker. Every call of the tracker becomes an array in one shared list, whose first
 * item tells its kind. Reports leave late, so tests collect them with reports, which runs the
 * timers and empties the list.
 */
import {
  type Action,
  ME_DELETE_REQUEST,
  MEDIA_DOWNLOAD,
  navigate,
  UPLOAD_DONE,
  UPLOAD_ERROR,
  UPLOAD_FAIL,
} from '../../../app/core/actions'
import analyticsStream from '../../../app/core/analytics/analyticsStream'
import { setSnowplowUserId, trackEvent } from '../../../app/core/analytics/track'
import { configStream, remoteConfigDefaults } from '../../../app/core/config'
import { createStore } from '../../../app/core/store'
import { reducer } from '../../../app/state'

/**
 * Jest moves the mock below above the imports and lets its factory use outer variables only if
 * their names begin with mock. The list is touched only when the tracker is called, by which time
 * it exists.
 */
const mockReports: unknown[][] = []
jest.mock('../../../app/platform/tracker', () => ({
  openTracker: async () => ({
    event: (event: unknown) => mockReports.push(['event', event]),
    screen: (name: string, context: unknown[]) => mockReports.push(['screen', name, ...context]),
    // Takes the second part of the schema's path as the kind, or the whole schema if it has no
    // slash.
    record: ({ schema, data }: { schema: string; data: unknown }) =>
      mockReports.push([schema.split('/')[1] ?? schema, data]),
    setUser: (id: unknown) => mockReports.push(['user', id]),
  }),
}))
jest.useFakeTimers()
configStream.next(remoteConfigDefaults)

async function reports() {
  await jest.runAllTimersAsync()
  // Removing the entries while returning them lets the next test start with an empty list.
  return mockReports.splice(0)
}

// The rows also fix what stays out: the file name of an upload and the email among a screen's
// params appear in no report, while the errorStatus does. An upload and a download each make two
// reports, with the engagement first.
test.each<[Action, unknown[][]]>([
  [{ type: ME_DELETE_REQUEST }, [['event', { name: 'me_delete_request' }]]],
  [
    { type: UPLOAD_FAIL, payload: [], meta: { errorStatus: 500 } },
    [['event', { name: 'upload_fail', params: { errorStatus: 500 } }]],
  ],
  [{ type: UPLOAD_ERROR, id: '1', payload: 'private.jpg' }, [['event', { name: 'upload_error' }]]],
  [
    { type: MEDIA_DOWNLOAD, id: '1' },
    [
      ['engagement', { name: 'user_photo_download', properties: {} }],
      ['event', { name: 'media_download' }],
    ],
  ],
  [
    { type: UPLOAD_DONE, ids: ['1'], payload: { id: '1', name: 'private.jpg' } },
    [
      ['engagement', { name: 'user_photo_upload', properties: { photoCount: 1, challenge: null } }],
      ['event', { name: 'upload_done' }],
    ],
  ],
  [
    navigate('User', { id: '7', email: 'ada@example.org' }),
    [
      [
        'screen',
        'User',
        { schema: 'iglu:org.ombrix/screenprops/jsonschema/1-0-0', data: { id: '7' } },
      ],
      ['event', { name: 'screen_view', params: { screen_name: 'User', screen_class: 'User' } }],
    ],
  ],
])('%j is reported', async (action, expected) => {
  createStore(reducer, { analyticsStream }).dispatch(action)
  expect(await reports()).toEqual(expected)
})

test('a screen that took several actions is reported once', async () => {
  const { dispatch } = createStore(reducer, { analyticsStream })
  dispatch(navigate('Search', { terms: 'cats' }))
  // No timer runs between the two actions, so they count as one screen with the later terms.
  dispatch(navigate('Search', { terms: 'dogs' }))
  // The same visit also makes a screen_view event, which doesn't matter here.
  const screens = (await reports()).filter(([kind]) => kind === 'screen')
  expect(screens).toEqual([
    ['screen', 'Search', expect.objectContaining({ data: { terms: 'dogs' } })],
  ])
})

// All three calls make the structured event, with the number 7 turned into text. Only the name of
// 32 characters adds a second event, which comes before the structured one; 33 characters are one
// too many and are logged instead.
test('a name brings an event to both services, unless it is too long for one', async () => {
  // Replaced so that the expected error doesn't fill the test output.
  const log = jest.spyOn(console, 'error').mockImplementation(() => {})
  const event = { category: 'share', action: 7, label: 'x' }
  setSnowplowUserId('1')
  trackEvent(event)
  trackEvent({ ...event, name: 'n'.repeat(32), place: 'top' })
  trackEvent({ ...event, name: 'n'.repeat(33) })

  const structured = ['event', { category: 'share', action: '7', label: 'x' }]
  expect(await reports()).toEqual([
    ['user', '1'],
    structured,
    ['event', { name: 'n'.repeat(32), params: { place: 'top' } }],
    structured,
    structured,
  ])
  expect(log).toHaveBeenCalledWith(`firebase will crash if sent this event: ${'n'.repeat(33)}`)
})
