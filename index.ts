import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { Root } from './app/shell/start/Root'

// Our own phone shells ask for "ombrix"; Expo's, and the browser, for the component registered last.
AppRegistry.registerComponent('ombrix', () => Root)
registerRootComponent(Root)
