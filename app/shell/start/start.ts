import { Dimensions } from 'react-native'
import { WINDOW_RESIZE } from '../../core/actions'
import { configStream } from '../../core/config'
import { initRemoteConfig } from '../../core/remoteConfig'
import { createStore } from '../../core/store'
import { reducer } from '../../state'
import { persist } from '../../state/persistence'
import { streamRegistry } from '../../streams'
import { checkVersion } from './upgrade'

// Happens once, before anything is drawn. Nothing here waits: each part says itself when it is ready.
export const store = createStore(reducer, streamRegistry)

/** Fulfilled once the saved state is back. */
export const restored = persist(store)

initRemoteConfig()
const { width, height } = Dimensions.get('window')
store.dispatch({ type: WINDOW_RESIZE, width, height })
configStream.subscribe(checkVersion)
