import {
  ALERT_ERROR,
  ALERT_SUCCESS,
  AUTH_FAIL,
  alertError,
  clearAlert,
  clearError,
  MEDIA_FAIL,
  mediaResponse,
} from '../../app/core/actions'
import { getAlerts } from '../../app/state/alerts'
import { getFormError } from '../../app/state/errors'
import { isFailed } from '../../app/state/failed'
import { after, medium } from './samples'

test('the whole app shows an error once, a section as often as it happens', () => {
  const error = (section: 'global' | 'media') =>
    ({ type: ALERT_ERROR, section, payload: ['Lost'] }) as const
  const state = after([
    { type: ALERT_SUCCESS, section: 'global', payload: ['Lost'] },
    error('global'),
    error('global'),
    error('media'),
    error('media'),
  ])
  expect(getAlerts(state, 'global').map(({ type }) => type)).toEqual(['success', 'error'])
  expect(getAlerts(state, 'media')).toHaveLength(2)
  expect(getAlerts(after([clearAlert('global', 0)], state), 'global')).toEqual([
    { text: 'Lost', type: 'error' },
  ])
})

test('nothing covers why a sign-in was refused', () => {
  const refusal = { type: AUTH_FAIL, payload: { error_messages: ['Wrong password'] } } as const
  expect(getAlerts(after([alertError('global', 'Signed out'), refusal]), 'global')).toEqual([])
})

test('closing one sentence of a refused form leaves the others and the fields', () => {
  const errors = { email: ['is invalid'] }
  const refused = after([
    { type: AUTH_FAIL, payload: { error_messages: ['One', 'Two'], errors } },
    clearError('auth', 0),
  ])
  expect(getFormError(refused, 'auth')).toEqual({ error_messages: ['Two'], errors })
})

test('a medium that loads after a failure counts as loaded', () => {
  const failed = after([{ type: MEDIA_FAIL, payload: ['Sorry'], id: '7' }])
  expect(isFailed(failed, 'media', '7')).toBe(true)
  expect(getAlerts(failed, 'media')).toEqual([{ text: 'Sorry', type: 'error' }])
  expect(isFailed(after([mediaResponse(medium('7'))], failed), 'media', '7')).toBe(false)
})
