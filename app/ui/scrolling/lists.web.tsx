import { FlatList, ScrollView } from 'react-native'
import type * as phone from './lists'

// Without a throttle, only the begin and the end of scrolling would be reported.

export const AnimatedList: typeof phone.AnimatedList = (props) => (
  <FlatList scrollEventThrottle={1} {...props} />
)

export const AnimatedScrollView: typeof phone.AnimatedScrollView = (props) => (
  <ScrollView scrollEventThrottle={1} {...props} />
)
