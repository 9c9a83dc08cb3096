import { FlatList } from 'react-native'
import type * as phone from './AnimatedList'
import { tellHold } from './tellHold.web'

/** Without a throttle, only the begin and the end of scrolling would be reported. */
export const AnimatedList: typeof phone.AnimatedList = ({ onScrollBeginDrag, ...props }) => (
  <FlatList scrollEventThrottle={1} {...tellHold(onScrollBeginDrag)} {...props} />
)
