import { ScrollView } from 'react-native'
import type * as phone from './AnimatedScrollView'
import { tellHold } from './tellHold.web'

/** Without a throttle, only the begin and the end of scrolling would be reported. */
export const AnimatedScrollView: typeof phone.AnimatedScrollView = ({
  onScrollBeginDrag,
  ...props
}) => <ScrollView scrollEventThrottle={1} {...tellHold(onScrollBeginDrag)} {...props} />
