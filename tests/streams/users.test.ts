import { type Action, AUTH_OUT, USER_REPORT } from '../../app/core/actions'
import { isUserReported } from '../../app/state/users/reportedUsers'
import { type Answer, startApp } from '../app'

test.each<[Answer, boolean]>([
  [204, true],
  [new Response('<html>'), true],
  [Response.json({ error_messages: ['Not now.'] }, { status: 422 }), false],
  [500, false],
  ['no connection', false],
])('a report counts, and is not sent twice, only when it was taken: %j', async (answer, taken) => {
  const onSuccess = jest.fn()
  const onReject = jest.fn()
  const report: Action = { type: USER_REPORT, id: '9', onSuccess, onReject }
  const app = startApp({ answer, token: 'a' })
  app.dispatch(report)
  await app.settle()
  expect(isUserReported(app.getState(), '9')).toBe(taken)
  expect(app.getState().alerts.global).toHaveLength(taken ? 0 : 1)
  app.dispatch(report)
  await app.settle()
  expect(app.requests).toHaveLength(taken ? 1 : 2)
  expect(taken ? onSuccess : onReject).toHaveBeenCalledTimes(2)
})

test.each<Answer>([204, 500])(
  'a report that ends after the sign-out leaves only its form: %j',
  async (answer) => {
    const onReject = jest.fn()
    const app = startApp({ answer, token: 'a' })
    app.dispatch({ type: USER_REPORT, id: '9', onReject })
    app.dispatch({ type: AUTH_OUT, noReq: true })
    await app.settle()
    expect(isUserReported(app.getState(), '9')).toBe(false)
    expect(app.getState().alerts.global).toEqual([])
    expect(onReject).toHaveBeenCalledTimes(1)
  },
)
