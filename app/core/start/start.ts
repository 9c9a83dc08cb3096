import { Dimensions } from 'react-native'
import { dropHeadStart } from '../../platform/headStart'
import { pageOrigin } from '../../platform/origin'
import { reducer } from '../../state'
import { streamRegistry } from '../../streams'
import { WINDOW_RESIZE } from '../actions'
import { configStream, serviceOrigin } from '../config'
import { persist } from '../persistence'
import { initRemoteConfig } from '../remoteConfig'
import { createStore } from '../store'
import { checkVersion } from './upgrade'

// Happens once, before anything is drawn. Nothing here waits: each part says itself when it is ready.
export const store = createStore(reducer, streamRegistry)

/** Fulfilled once the saved state is back. */
export const restored = persist(store)

if (serviceOrigin !== pageOrigin) dropHeadStart()
initRemoteConfig()
const { width, height } = Dimensions.get('window')
store.dispatch({ type: WINDOW_RESIZE, width, height })
configStream.subscribe(checkVersion)
