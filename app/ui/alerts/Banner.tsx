import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import { Icon, type IconName } from '../Icon'
import {
  bannerIconColor,
  bannerIconSize,
  bannerIconSizeLarge,
  bannerStyles,
} from '../theme/banners'
import { MINIMUM_FONT_SCALE } from '../theme/typography'
import { useAnnouncement } from './useAnnouncement'

export type BannerProps = {
  text: string
  /** Anything that is new for each notice. Without it, screen readers don't say the same words again. */
  occasion?: unknown
  type?: 'info' | 'error' | 'success'
  isError?: boolean
  isSuccess?: boolean
  icon?: IconName
  /** The address of a picture. */
  image?: string
  /** Gives the banner a button that closes it. */
  onClear?: () => void
  style?: StyleProp<ViewStyle>
}

/** One notice. */
export function Banner({
  text,
  occasion,
  type,
  isError,
  isSuccess,
  icon,
  image,
  onClear,
  style,
}: BannerProps) {
  const t = useTranslation()
  useAnnouncement(text, occasion)
  return (
    <View
      accessibilityRole="alert"
      style={[
        bannerStyles.base,
        styles.row,
        (isError || type === 'error') && bannerStyles.isError,
        (isSuccess || type === 'success') && bannerStyles.isSuccess,
        style,
      ]}
    >
      {icon && (
        <View style={bannerStyles.iconWrap}>
          <Icon
            name={icon}
            color={bannerIconColor}
            size={bannerIconSizeLarge}
            style={bannerStyles.icon}
          />
        </View>
      )}
      {image && <Image source={{ uri: image }} resizeMode="cover" style={bannerStyles.image} />}
      <View style={[bannerStyles.textWrap, !image && bannerStyles.textWrapNoImage]}>
        <Text
          adjustsFontSizeToFit
          minimumFontScale={MINIMUM_FONT_SCALE}
          numberOfLines={4}
          style={bannerStyles.text}
        >
          {text}
        </Text>
      </View>
      {onClear && (
        <Pressable
          accessibilityLabel={t('common.close')}
          accessibilityRole="button"
          hitSlop={8}
          style={({ pressed }) => [bannerStyles.closeWrap, pressed && styles.pressed]}
          onPress={onClear}
        >
          <Icon name="close" color={bannerIconColor} size={bannerIconSize} />
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { width: '100%', maxWidth: 560 },
  pressed: { opacity: 0.5 },
})
