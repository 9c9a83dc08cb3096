import { FlatList } from 'react-native'
import type * as phone from './AnimatedList'

/** Without a throttle, only the begin and the end of scrolling would be reported. */
export const AnimatedList: typeof phone.AnimatedList = (props) => (
  <FlatList scrollEventThrottle={1} {...props} />
)
