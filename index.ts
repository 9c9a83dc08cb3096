import { registerRootComponent } from 'expo'
import { createElement } from 'react'
import { AppRegistry } from 'react-native'
import { Root } from './app/shell/start/Root'
import { restored, store } from './app/shell/start/start'

// Fast Refresh replaces components while the app runs. They get the store from here, so that an edit of the store's own
// modules reloads the page: otherwise a second store would run beside the first.
const App = () => createElement(Root, { store, restored })

// Our own native shells start the component "ombrix"; Expo's and the browser start the one that is registered last.
AppRegistry.registerComponent('ombrix', () => App)
registerRootComponent(App)
