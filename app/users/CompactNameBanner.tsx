import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import type { UserAttributes } from '../core/api'
import { getFullName } from './getFullName'
import { UserAvatar } from './UserAvatar'
import { userLayout } from './userLayout'

type Props = {
  attrs: Readonly<Partial<UserAttributes>>
  isLandscape?: boolean
  style?: StyleProp<ViewStyle>
}

/** A phone held upright has no room for the picture beside a longer name. */
const LONGEST_BESIDE_AVATAR = 14

/** Whose profile this is, for the bar above it once the profile's head has scrolled away. */
export function CompactNameBanner({ attrs, isLandscape = false, style }: Props) {
  const name = attrs.first_name ? getFullName(attrs) : '...'
  return (
    // In portrait, screen readers always find the profile's own header, even when it is out of sight.
    <View
      aria-hidden={!isLandscape}
      pointerEvents="none"
      style={[userLayout.compactNameBanner, style]}
    >
      <View style={userLayout.compactNameBannerInner}>
        {(isLandscape || name.length <= LONGEST_BESIDE_AVATAR) && (
          <UserAvatar viewMode="nav" avatar={attrs.avatar} />
        )}
        <Text numberOfLines={1} style={[userLayout.titleContentLabel, styles.name]}>
          {name}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ name: { flexShrink: 1 } })
