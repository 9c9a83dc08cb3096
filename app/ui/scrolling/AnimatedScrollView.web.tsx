import { ScrollView } from 'react-native'
import type * as phone from './AnimatedScrollView'

/** Without a throttle, only the begin and the end of scrolling would be reported. */
export const AnimatedScrollView: typeof phone.AnimatedScrollView = (props) => (
  <ScrollView scrollEventThrottle={1} {...props} />
)
