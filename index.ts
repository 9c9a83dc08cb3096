import { registerRootComponent } from 'expo'
import { createElement } from 'react'
import { AppRegistry } from 'react-native'
import { Root } from './app/shell/start/Root'
import { restored, store } from './app/shell/start/start'

// Components take edits while they run. The store reaches them from here, so that an edit to what it is made of loads
// the page anew: a second store would work beside the first.
const App = () => createElement(Root, { store, restored })

// Our own phone shells ask for "ombrix"; Expo's, and the browser, for the component registered last.
AppRegistry.registerComponent('ombrix', () => App)
registerRootComponent(App)
