import type { ReactNode } from 'react'
import { View } from 'react-native'
import { colors } from '../core/colors'
import { Icon } from '../ui/Icon'
import { getCards } from '../ui/theme/cards'
import { useWindow } from '../ui/theme/useWindow'

/** The wide picture of a large card. Without children, it shows a camera icon. */
export function CardCover({ children }: { children?: ReactNode }) {
  const { cardStyle } = useWindow(getCards)
  return (
    <View style={[cardStyle.preview, !children && cardStyle.previewEmpty]}>
      {children || <Icon name="camera" size={86} color={colors.darkerGrey} />}
    </View>
  )
}
