import { Platform, StyleSheet, Text, type ViewStyle } from 'react-native'
import { FittedContent, useFittedScroll } from '../ui/modals/FittedContent'
import { ModalView } from '../ui/modals/ModalView'
import { rigid } from '../ui/theme/rigid'
import { MINIMUM_FONT_SCALE } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import { settingsLayout } from './settingsLayout'

export type SheetState = { isOpen: boolean; onClose: () => void }
type Props = SheetState & {
  isHeld?: boolean
  title: string
  /** Covers the tab bar, too. Not for sheets whose result shows in `MeAlerts`: it would lie beneath them. */
  coverScreen?: boolean
  /** Only as high as its contents. */
  isShort?: boolean
  children: React.ReactNode
}

const HEIGHT = Platform.OS === 'ios' ? 460 : 470

const { bottomInset } = units.size

/** The sheets of the settings, which all have the same size. */
export function SettingsSheet({ title, isShort = false, children, ...sheet }: Props) {
  const window = useWindow()
  const { scroll, content } = useFittedScroll()
  const size: ViewStyle = {
    width: Math.min(375, 0.91 * window.width),
    minHeight: 0,
    height: isShort ? 'auto' : Math.min(0.9 * window.height, HEIGHT + bottomInset),
    marginBottom: Math.max(units.spacing + bottomInset, window.height / 2 - HEIGHT),
  }
  return (
    <ModalView {...sheet} scroll={scroll} style={[styles.sheet, size]}>
      <Text
        accessibilityRole="header"
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={MINIMUM_FONT_SCALE}
        style={[settingsLayout.modalHeadline, rigid]}
      >
        {title}
      </Text>
      {isShort ? <FittedContent content={content}>{children}</FittedContent> : children}
    </ModalView>
  )
}

const styles = StyleSheet.create({
  sheet: {
    marginTop: units.size.statusBar + units.spacing,
    paddingTop: 3 * units.spacing,
    paddingBottom: units.modalPaddingHorizontal,
  },
})
