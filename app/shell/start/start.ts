import { Dimensions } from 'react-native'
import { WINDOW_RESIZE } from '../../core/actions'
import { configStream } from '../../core/config'
import { initRemoteConfig } from '../../core/remoteConfig'
import { createStore } from '../../core/store'
import { guardSecondTaps } from '../../platform/secondTap'
import { reducer } from '../../state'
import { persist } from '../../state/persistence'
import { streamRegistry } from '../../streams'
import { checkVersion } from './upgrade'

// This runs once, before the first render. Nothing here blocks: each part reports itself when it is ready.
export const store = createStore(reducer, streamRegistry)

/** Resolves once the saved state has been restored. */
export const restored = persist(store)

initRemoteConfig()
guardSecondTaps()
const { width, height } = Dimensions.get('window')
store.dispatch({ type: WINDOW_RESIZE, width, height })
configStream.subscribe(checkVersion)
