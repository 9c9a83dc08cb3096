import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { isTranslationKey, useTranslation } from '../../core/texts/translation'
import { Icon, type IconName } from '../Icon'
import { TabButton } from '../TabButton'
import { units } from '../theme/units'
import { tabLayout } from './tabLayout'

export type TabRoute = {
  key: string
  /** A text, or the key of one after "translation:". */
  title: string
  icon?: IconName
  /** Stands beside the title, such as "1.2k". */
  total?: string
}

type Props = { routes: readonly TabRoute[]; index: number; onChange: (index: number) => void }

/** The bar over a tab view. */
export function TabHeader({ routes, index, onChange }: Props) {
  const t = useTranslation()
  return (
    <View accessibilityRole="tablist" style={[tabLayout.tabBar, styles.bar]}>
      {routes.map(({ key, title, icon, total = '' }, i) => {
        const isActive = i === index
        const text = isTranslationKey(title) ? t(title) : title
        return (
          <TabButton
            key={key}
            label={icon && `${text} ${total}`.trim()}
            isActive={isActive}
            isFitted={!icon}
            onPress={() => onChange(i)}
          >
            {icon ? (
              <IconTab icon={icon} total={total} isActive={isActive} />
            ) : (
              <TextTab text={text} total={total} isActive={isActive} />
            )}
          </TabButton>
        )
      })}
    </View>
  )
}

const IconTab = ({
  icon,
  total,
  isActive,
}: {
  icon: IconName
  total: string
  isActive: boolean
}) => (
  <View style={[tabLayout.iconTabWrapper, styles.tab]}>
    <View style={[tabLayout.iconTab, isActive && tabLayout.iconActiveTab]}>
      <Icon
        name={icon}
        size={units.size.icon.default}
        color={isActive ? colors.neutralBlack : colors.neutral800}
      />
      {isActive && total !== '' && <Text style={tabLayout.iconTabLabelTotal}>{total}</Text>}
    </View>
  </View>
)

/** The bar has a fixed height, in which title and total may stand below each other. */
const MAX_SCALE = 1.15

const TextTab = ({ text, total, isActive }: { text: string; total: string; isActive: boolean }) => (
  <View style={[tabLayout.tabWrapper, styles.tab, isActive && tabLayout.activeTabWrapper]}>
    <Text
      numberOfLines={1}
      maxFontSizeMultiplier={MAX_SCALE}
      style={[tabLayout.tabLabel, isActive && tabLayout.activeTabLabel]}
    >
      {text}
    </Text>
    {/* The space separates the total from the title for screen readers and voice control. */}
    {total !== '' && (
      <Text maxFontSizeMultiplier={MAX_SCALE} style={tabLayout.tabLabelTotal}>{` ${total}`}</Text>
    )}
  </View>
)

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  /** The whole width of its share of the bar. */
  tab: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
})
