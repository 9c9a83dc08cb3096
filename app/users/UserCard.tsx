import { StyleSheet, View } from 'react-native'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { setImgixDimensions } from '../core/texts/query'
import { connectUser } from '../state/users/connectUser'
import { Icon } from '../ui/Icon'
import { Picture } from '../ui/Picture'
import { Ripple } from '../ui/Ripple'
import { borderWidth } from '../ui/theme/borders'
import { centered } from '../ui/theme/centered'
import { fromWindow } from '../ui/theme/fromWindow'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import { UserBadge, type UserBadgeProps } from './UserBadge'

/** How wide the cards of people are at most. */
export const getUserCards = fromWindow(({ shorter }) => ({
  default: Math.trunc(Math.min(328, shorter - 32)),
  large: Math.trunc(Math.min(382, shorter - 36)),
}))

type Props = Pick<UserBadgeProps, 'user' | 'currentUserId' | 'follow' | 'navigate' | 'style'> & {
  id: Id
  size?: 'default' | 'large'
}

/** A person, under up to two of their pictures. */
export function UserCard({ id, size = 'default', style, ...person }: Props) {
  const width = useWindow(getUserCards)[size]
  const { user, navigate, currentUserId } = person
  if (!user) return null
  const { preview_photos: photos, preview_images } = user
  const images = photos?.length
    ? photos.map(({ url }) => setImgixDimensions(url, units.size.media.small))
    : (preview_images ?? [])
  return (
    <View style={[styles.card, { width, maxWidth: width }, style]}>
      <Ripple
        // The name below opens the same page.
        aria-hidden
        tabIndex={-1}
        style={styles.preview}
        onPress={navigate && (() => navigate(id))}
      >
        {images.length === 0 && (
          <Icon name="camera" size={72} color={colors.mediumGrey} style={styles.camera} />
        )}
        {images.slice(0, 2).map((uri) => (
          <View key={uri} style={styles.picture}>
            <Picture uri={uri} isMinor />
          </View>
        ))}
      </Ripple>
      <UserBadge
        {...person}
        id={id}
        viewMode="card"
        isMe={id === currentUserId}
        style={styles.person}
      />
    </View>
  )
}

export default connectUser(UserCard)

const { spacing } = units

const styles = StyleSheet.create({
  card: {
    height: 318,
    overflow: 'hidden',
    borderWidth,
    borderColor: colors.fieldBgLight,
    borderRadius: 2 * units.borderRadius,
    backgroundColor: colors.white,
  },
  preview: {
    ...centered,
    flexDirection: 'row',
    gap: 5,
    height: 163,
    backgroundColor: colors.fieldBgLight,
  },
  /** In the middle of what the avatar leaves free. */
  camera: { marginBottom: 50 },
  picture: { flex: 1, height: '100%', backgroundColor: colors.neutral300 },
  person: { flex: 1, padding: spacing, paddingTop: 0 },
})
