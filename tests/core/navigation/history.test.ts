import { range } from 'es-toolkit'
import { back, navigate, REHYDRATE } from '../../../app/core/actions'
import { createJourney } from '../../../app/core/navigation/journey'
import { getActiveRouteName } from '../../../app/core/navigation/state'
import { bindBack, onBackPress } from '../../../app/platform/back'
import { startApp } from '../../app'

/** A fake of the browser's history, as far as the app uses it. Like the real one, it moves asynchronously. */
function createBrowser(address: string) {
  const entries = [{ state: null as unknown, address: 'https://elsewhere.test' }]
  const listeners = new Map<string, (event: object) => void>()
  let at = 0
  const put = (state: unknown, _title: string, next: string) => {
    entries.splice(at, entries.length, { state, address: next })
  }
  const history = {
    get state() {
      return entries[at]?.state
    },
    get length() {
      return entries.length
    },
    go: (steps: number) =>
      setTimeout(() => {
        if (!entries[at + steps]) return
        at += steps
        // The first entry is another page: ours is gone there.
        if (at > 0) listeners.get('popstate')?.({ state: history.state })
      }),
    back: () => history.go(-1),
    pushState: (state: unknown, title: string, next: string) => {
      at += 1
      put(state, title, next)
    },
    replaceState: (state: unknown, _title: string, next: string) => {
      entries[at] = { state, address: next }
    },
  }
  const location = {
    get pathname() {
      return entries[at]?.address
    },
    search: '',
  }
  history.pushState(null, '', address)
  Object.assign(globalThis, {
    history,
    location,
    document: {},
    addEventListener: (type: string, listener: () => void) => listeners.set(type, listener),
    removeEventListener: (type: string) => listeners.delete(type),
  })
  return {
    go: history.go,
    touch: () => listeners.get('pointerup')?.({}),
    getAddress: () => location.pathname,
  }
}

let end = () => {}
afterEach(() => end())

async function loadPage({ go, touch, getAddress }: ReturnType<typeof createBrowser>) {
  end()
  const app = startApp()
  app.dispatch(navigate('Home'))
  await app.settle()
  end = bindBack(createJourney(app))
  await app.settle()
  touch()
  const at = () => `${getActiveRouteName(app.getState().nav)} ${getAddress()}`
  return {
    at,
    open: async (...screens: Parameters<typeof navigate>) => {
      app.dispatch(navigate(...screens))
      await app.settle()
      return at()
    },
    /** Presses the browser's buttons: -1 is back. */
    press: async (steps: number) => {
      go(steps)
      await app.settle()
      return at()
    },
    dispatch: app.dispatch,
    settle: app.settle,
  }
}

test('the history follows the screens, there and back, and over a reload', async () => {
  const browser = createBrowser('/')
  const page = await loadPage(browser)
  expect(await page.open('Media', { id: '7' })).toBe('Media /media/7')
  expect(await page.open('Likes')).toBe('Likes /media/7')
  expect(await page.open('User', { id: '2' })).toBe('User /u/2')
  expect(await page.press(-2)).toBe('Media /media/7')
  expect(await page.press(2)).toBe('User /u/2')

  const reloaded = await loadPage(browser)
  expect(reloaded.at()).toBe('User /u/2')
  expect(await reloaded.press(-1)).toBe('Home /')
  expect(await reloaded.press(-1)).toBe('Home https://elsewhere.test')
})

test('who listens takes the back step, and the history stays', async () => {
  const page = await loadPage(createBrowser('/media/7'))
  const listener = jest.fn(() => true)
  let close = onBackPress(listener)
  expect(await page.press(-1)).toBe('Media /media/7')
  close()
  expect(await page.press(-1)).toBe('Home /')

  close = onBackPress(listener)
  await page.settle()
  expect(await page.press(-1)).toBe('Home /')
  close()
  await page.settle()
  expect(listener).toHaveBeenCalledTimes(2)
  expect(await page.press(-1)).toBe('Home https://elsewhere.test')
})

test('a long step back leads over screens that answer it themselves', async () => {
  const page = await loadPage(createBrowser('/'))
  await page.open('Challenge', { id: '5' })
  for (const id of ['7', '8', '9']) await page.open('Media', { id })
  const close = onBackPress(() => {
    page.dispatch(back())
    return true
  })
  expect(await page.press(-3)).toBe('Challenge /challenges/5')
  close()
})

test('a long step back leads to the gallery that it names, though older photos were closed', async () => {
  const page = await loadPage(createBrowser('/'))
  await page.open('Media', { id: '1' })
  await page.open('User', { id: '2' })
  for (const id of range(3, 16)) await page.open('Media', { id: `${id}` })
  expect(await page.press(-10)).toBe('User /u/2')
  expect(await page.press(-1)).toBe('Home /')
})

test('a long step back to the first entry stays in the page, whatever a visitor may not enter', async () => {
  const page = await loadPage(createBrowser('/'))
  expect(await page.open('Me')).toBe('Signup /signup')
  expect(await page.press(-2)).toBe('Home /')
})

test('what a link adds to the address of the screen that shows loads nothing anew', async () => {
  const app = startApp()
  app.dispatch({ type: REHYDRATE, payload: {} })
  app.dispatch(navigate('Home'))
  await app.settle()
  const loaded = [...app.requests]
  expect(loaded).toContain('GET /api/v2/feed')

  createJourney(app).open('/?utm_source=mail')
  await app.settle()
  expect(app.requests).toEqual(loaded)
})
