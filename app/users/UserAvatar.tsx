import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { UserAttributes } from '../core/api'
import { colors } from '../core/colors'
import { Icon } from '../ui/Icon'
import { Picture } from '../ui/Picture'
import { centered } from '../ui/theme/centered'
import { RadiusValues } from '../ui/theme/units'
import { badgeLooks, type ViewMode } from './badgeLooks'

type Props = {
  avatar?: UserAttributes['avatar']
  viewMode?: ViewMode
  style?: StyleProp<ViewStyle>
}

/** A person's picture in a circle, or an icon if there is none. */
export function UserAvatar({ avatar, viewMode = 'grid', style }: Props) {
  const { size, icon, color = colors.mediumGrey } = badgeLooks[viewMode].avatar
  return (
    <View style={[styles.circle, { width: size, height: size, backgroundColor: color }, style]}>
      {avatar?.medium ? (
        <Picture uri={avatar.medium} isMinor />
      ) : (
        <Icon name="user" size={icon} color={colors.white} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  circle: { ...centered, overflow: 'hidden', borderRadius: RadiusValues.CIRCLE },
})
