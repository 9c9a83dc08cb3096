import { View } from 'react-native'
import { Picture } from '../../ui/Picture'
import { units } from '../../ui/theme/units'

type Props = { uri?: string; size: number; radius?: number }

/** A person's picture on a page, or a grey square. */
export const Portrait = ({ uri, size, radius = units.borderRadius }: Props) => (
  <View
    style={{
      width: size,
      height: size,
      borderRadius: radius,
      overflow: 'hidden',
      backgroundColor: '#ccc',
    }}
  >
    {uri ? <Picture uri={uri} /> : null}
  </View>
)
