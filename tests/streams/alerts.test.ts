import { alertError } from '../../app/core/actions'
import { getAlerts } from '../../app/state/alerts'
import { startApp } from '../app'

test('an error that happens again can be read for its whole time again', async () => {
  const app = startApp()
  const count = () => getAlerts(app.getState(), 'global').length
  const fail = () => app.dispatch(alertError('global', 'Lost', 5000))
  fail()
  await app.settle(4000)
  fail()
  await app.settle(4000)
  expect(count()).toBe(1)
  await app.settle(2000)
  expect(count()).toBe(0)
})
