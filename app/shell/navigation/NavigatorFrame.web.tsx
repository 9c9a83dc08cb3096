import { View } from 'react-native'
import type * as phone from './NavigatorFrame'
import { rootLayout } from './rootLayout'

export const NavigatorFrame: typeof phone.NavigatorFrame = (props) => (
  <View {...props} style={rootLayout.container} />
)
