import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { useBackPress } from '../core/navigation/focus'
import { useTranslation } from '../core/texts/translation'
import { Icon, type IconName } from '../ui/Icon'
import { Ripple } from '../ui/Ripple'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { useToggle } from '../ui/toggles/useToggle'
import { useCreatePost } from './useCreatePost'
import { useUploadChoice } from './useUploadChoice'

/** What members of a community can share. It opens over the tab "Upload", with the toggle "nav_add_menu". */
export function AddMenu() {
  const t = useTranslation()
  const { onClose } = useToggle('nav_add_menu')
  useBackPress(onClose)
  const { canPost, createPost } = useCreatePost()
  const upload = useUploadChoice()
  return (
    <View style={styles.menu}>
      <Row
        icon={canPost ? 'caption' : 'lock'}
        iconSize={canPost ? units.size.icon.default : units.size.icon.small}
        label={t('posts.nav.create_post')}
        onPress={createPost}
      />
      <View style={styles.divider} />
      <Row icon="download" label={t('common.upload')} onPress={upload} />
    </View>
  )
}

type RowProps = { icon: IconName; iconSize?: number; label: string; onPress: () => void }

const Row = ({ icon, iconSize = units.size.icon.default, label, onPress }: RowProps) => (
  <Ripple
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={styles.row}
  >
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.label}>
      {label}
    </Text>
    <Icon name={icon} size={iconSize} color={colors.black} />
  </Ripple>
)

const { spacing, size } = units

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    bottom: 60 + size.bottomInset,
    zIndex: 10,
    alignSelf: 'center',
    width: 210,
    overflow: 'hidden',
    borderRadius: units.borderRadius,
    backgroundColor: colors.white,
    boxShadow: '0 2px 12px rgba(0,0,0,0.2)',
  },
  divider: { height: 1, backgroundColor: colors.border },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing,
    height: 52,
    paddingHorizontal: 2 * spacing,
    outlineOffset: -2,
  },
  label: { ...font.bodyM, flex: 1, color: colors.black },
})
