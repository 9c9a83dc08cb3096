import {
  AUTH_OUT,
  CONNECTION_CHANGE,
  getChallenges,
  getMeLikes,
  refreshMe,
} from '../../app/core/actions'
import { type Answer, startApp } from '../app'
import { page } from '../state/samples'

const offline = { type: CONNECTION_CHANGE, payload: false } as const
const online = { type: CONNECTION_CHANGE, payload: true } as const

test('what is asked for offline waits, once, and arrives with the connection', async () => {
  const app = startApp({ answer: page([]) })
  app.dispatch(offline)
  app.dispatch(getChallenges())
  app.dispatch(getChallenges())
  app.dispatch(refreshMe()) // isn't queued while offline
  await app.settle()
  expect(app.requests).toEqual([])
  expect(app.actions).toEqual([offline])
  expect(app.getState().challenges.requesting).toBe(false)

  app.dispatch(online)
  await app.settle()
  expect(app.requests).toEqual(['GET /api/v3/challenges?per_page=10'])
  expect(app.getState().challenges.pages).toEqual({ 1: [] })
})

test('a request that failed by the fault of the service is repeated at the next sign of a connection', async () => {
  const answers = [503, page([])]
  const app = startApp({ answer: () => answers.shift() ?? 404 })
  app.dispatch(getChallenges())
  await app.settle()
  expect(app.getState().challenges).toMatchObject({ failed: true, requesting: false })

  app.dispatch(online)
  await app.settle()
  expect(app.requests).toHaveLength(2)
  expect(app.getState().challenges).toMatchObject({ failed: false, pages: { 1: [] } })
})

test('a list that was lost with the connection comes with the next one', async () => {
  const answers: Answer[] = ['no connection', page([])]
  const app = startApp({ answer: () => answers.shift() ?? 404 })
  app.dispatch(getChallenges())
  app.dispatch(offline)
  await app.settle()
  app.dispatch(online)
  await app.settle()
  expect(app.getState().challenges).toMatchObject({ failed: false, pages: { 1: [] } })
})

test('what waits for a connection is forgotten at sign-out', async () => {
  const app = startApp({ answer: 401, token: 'a' })
  app.dispatch(offline)
  app.dispatch(getMeLikes())
  app.dispatch({ type: AUTH_OUT, noReq: true })
  app.dispatch(online)
  await app.settle()
  expect(app.requests).toEqual([])
})

test('a visitor who is refused something does not lose what waits', async () => {
  const answers = [503, 401, page([])]
  const app = startApp({ answer: () => answers.shift() ?? 404 })
  app.dispatch(getChallenges())
  app.dispatch(getMeLikes())
  await app.settle()
  app.dispatch(online)
  await app.settle()
  expect(app.getState().challenges.pages).toEqual({ 1: [] })
})
