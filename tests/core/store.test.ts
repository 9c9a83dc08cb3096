import { config } from 'rxjs'
import { closeToggle, openToggle, TOGGLE_OPEN } from '../../app/core/actions'
import { createStore } from '../../app/core/store'
import { ofType, type Stream } from '../../app/core/stream'
import { reducer } from '../../app/state'

test('streams see the state before an action, and what they dispatch at once is reduced first', () => {
  const seen: unknown[] = []
  const first: Stream = (actionStream, { getState, dispatch }) =>
    actionStream.pipe(ofType(TOGGLE_OPEN)).subscribe(() => {
      seen.push(getState().toggles.upload)
      dispatch(closeToggle('upload'))
      seen.push(getState().toggles.upload)
    })
  const store = createStore(reducer, { first })

  store.dispatch(openToggle('upload'))
  expect(seen).toEqual([undefined, false])
  expect(store.getState().toggles.upload).toBe(true)
})

test('what watches the state hears only of changes', () => {
  const store = createStore(reducer, {})
  const heard = jest.fn()
  store.subscribe(heard)
  store.dispatch(openToggle('upload'))
  store.dispatch(openToggle('upload'))
  expect(heard).toHaveBeenCalledTimes(1)
  store.dispatch(closeToggle('upload'))
  expect(heard).toHaveBeenCalledTimes(2)
})

test('a fault in one handler stops neither the others nor the reducers', async () => {
  const faults: unknown[] = []
  const report = config.onUnhandledError
  config.onUnhandledError = (fault) => faults.push(fault)
  const heard = jest.fn()
  const broken: Stream = (actionStream) =>
    actionStream.pipe(ofType(TOGGLE_OPEN)).subscribe(() => {
      throw new Error('broken')
    })
  const sound: Stream = (actionStream) => actionStream.pipe(ofType(TOGGLE_OPEN)).subscribe(heard)
  const store = createStore(reducer, { broken, sound })

  store.dispatch(openToggle('upload'))
  store.dispatch(openToggle('welcome'))
  expect(heard).toHaveBeenCalledTimes(2)
  expect(store.getState().toggles).toMatchObject({ upload: true, welcome: true })

  await new Promise((resolve) => setTimeout(resolve))
  expect(faults).toHaveLength(2)
  config.onUnhandledError = report
})
