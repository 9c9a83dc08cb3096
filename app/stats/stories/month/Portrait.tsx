import { View } from 'react-native'
import { colors } from '../../../core/colors'
import { Icon } from '../../../ui/Icon'
import { Picture } from '../../../ui/Picture'
import { centered } from '../../../ui/theme/centered'
import { units } from '../../../ui/theme/units'

type Props = { uri?: string; size: number; radius?: number }

/** A person's picture on a page, or an icon in its place. */
export const Portrait = ({ uri, size, radius = units.borderRadius }: Props) => (
  <View
    style={{
      width: size,
      height: size,
      borderRadius: radius,
      ...centered,
      overflow: 'hidden',
      backgroundColor: '#ccc',
    }}
  >
    {uri ? <Picture uri={uri} /> : <Icon name="user" size={size / 2} color={colors.white} />}
  </View>
)
