import { StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { Button } from '../../ui/buttons/Button'
import { Icon } from '../../ui/Icon'
import { Logo } from '../../ui/Logo'
import { centered } from '../../ui/theme/centered'
import { RadiusValues, units } from '../../ui/theme/units'
import type { StoryItemRecord } from './StoriesViewer'

type Props = { item: StoryItemRecord }

const inkOf = ({ theme }: StoryItemRecord) => (theme === 'dark' ? colors.blacker : colors.white)

/** The logo at the top of a page. */
export const BrandMark = ({ item }: Props) => (
  <View style={styles.brand}>
    {item.new_brand ? (
      <Logo color={inkOf(item)} />
    ) : (
      <Icon name="ombrix" size={60} color={colors.neutralWhite} />
    )}
  </View>
)

/** The logo in a shared picture, in place of the page's share button. */
export const SharedMark = ({ item }: Props) => (
  <View style={styles.band}>
    {item.new_brand ? (
      <Logo size="small" color={inkOf(item)} />
    ) : (
      <Icon name="ombrix" size={32} color={colors.white} />
    )}
  </View>
)

export function ShareButton({
  item: { new_brand, highlight_color = colors.blacker },
  isBusy,
  onPress,
}: Props & { isBusy: boolean; onPress: () => void }) {
  const t = useTranslation()
  return (
    <View style={styles.band}>
      <Button
        accessibilityLabel={t('common.share')}
        aria-busy={isBusy}
        onPress={onPress}
        style={[styles.share, new_brand && styles.wide]}
      >
        <Icon
          name="share"
          size={new_brand ? 30 : 27}
          color={new_brand ? highlight_color : colors.blacker}
        />
      </Button>
    </View>
  )
}

const { statusBar, navClearanceBottom } = units.size

const styles = StyleSheet.create({
  brand: { position: 'absolute', top: statusBar + 36, left: 16, pointerEvents: 'none' },
  band: {
    ...centered,
    position: 'absolute',
    bottom: navClearanceBottom - 47,
    width: '100%',
    height: 47,
    pointerEvents: 'box-none',
  },
  share: {
    ...centered,
    width: 47,
    height: 47,
    borderRadius: RadiusValues.SQUARE,
    backgroundColor: colors.white,
  },
  wide: { width: 71, height: 56, borderRadius: RadiusValues.CIRCLE },
})
