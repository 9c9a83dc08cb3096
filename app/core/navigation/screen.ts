import type { ComponentType } from 'react'
import type { ScreenRoute } from './state'

export type ScreenProps = { route: ScreenRoute }
export type Screen = ComponentType<ScreenProps>

export type ScreenCode = {
  /** The screen, or the promise of it. */
  get: () => Screen | Promise<Screen>
  /** Fetches the code ahead, or once more after a failure. */
  preload: () => void
}

/** A screen that ships with the app's first script. */
export const eagerScreen = (screen: Screen): ScreenCode => ({
  get: () => screen,
  preload: () => {},
})

/** A screen whose code is fetched when it is first opened. */
export function lazyScreen(load: () => Promise<{ default: Screen }>): ScreenCode {
  let code: Screen | Promise<Screen> | undefined
  let hasFailed = false

  function fetch() {
    hasFailed = false
    // In a browser, `load` returns no promise once the code is there.
    const coming = Promise.resolve(load()).then((module) => module.default)
    const handleLoad = (screen: Screen) => {
      code = screen
    }
    const handleFailure = () => {
      hasFailed = true
    }
    coming.then(handleLoad, handleFailure)
    code = coming
    return coming
  }

  return {
    get: () => code ?? fetch(),
    preload: () => {
      if (!code || hasFailed) fetch()
    },
  }
}
