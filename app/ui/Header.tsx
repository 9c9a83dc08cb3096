import type { ReactNode } from 'react'
import {
  StatusBar,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { colors } from '../core/colors'
import { useIsFocused } from '../core/navigation/focus'
import type { RouteName } from '../core/navigation/routes'
import { Button } from './buttons/Button'
import { CloseButton } from './buttons/CloseButton'
import type { IconName } from './Icon'
import { Logo } from './Logo'
import { actionButtonStyles } from './theme/actions'
import { headerStyles } from './theme/headers'
import { font } from './theme/typography'
import { units } from './theme/units'
import { usePageTitle } from './usePageTitle'

type Props = {
  title?: string
  /** Shows the logo in place of the title. */
  logo?: boolean
  titleContent?: ReactNode
  children?: ReactNode

  showBackButton?: boolean
  backIcon?: IconName
  backSize?: number
  /** What the back button opens or calls, instead of going one step back. */
  backTo?: RouteName
  onPressClose?: () => void
  /** The disc behind the back button is black, grey, or invisible. By default it is dark and translucent. */
  backBlack?: boolean
  grey?: boolean
  light?: boolean
  backButtonStyle?: StyleProp<ViewStyle>

  actionContent?: ReactNode
  /** Shown only together with `onPressAction`. */
  actionTitle?: string
  /** What screen readers call an action that shows only an icon. */
  actionLabel?: string
  onPressAction?: () => void
  actionStyle?: StyleProp<ViewStyle>
  actionTitleStyle?: StyleProp<TextStyle>

  dark?: boolean
  clear?: boolean
  /** For a bar that does not reach under the status bar. */
  secondary?: boolean
  fixed?: boolean
  /** Lets the phone's status bar follow the look of this bar. */
  matchStatusBar?: boolean
  style?: StyleProp<ViewStyle>
}

/** The bar at the top of screens and sheets. */
export function Header({
  title,
  logo = false,
  titleContent,
  children,
  showBackButton = true,
  backIcon = 'chevronLeft24',
  backSize = units.size.icon.small,
  backTo,
  onPressClose,
  backBlack = false,
  grey = false,
  light = false,
  backButtonStyle,
  actionContent,
  actionTitle,
  actionLabel,
  onPressAction,
  actionStyle,
  actionTitleStyle,
  dark = false,
  clear = false,
  secondary = false,
  fixed = false,
  matchStatusBar = false,
  style,
}: Props) {
  usePageTitle(title)
  const hasAction = Boolean(onPressAction || actionContent)
  const titleStyle = [headerStyles.titleWrap, !hasAction && styles.centralTitle]
  return (
    <View
      style={[
        headerStyles.base,
        secondary && headerStyles.secondary,
        clear && headerStyles.clear,
        dark && !clear && headerStyles.dark,
        fixed && headerStyles.fixed,
        style,
      ]}
    >
      {showBackButton && (
        <CloseButton
          icon={backIcon}
          size={backSize}
          color={dark || backBlack ? colors.white : undefined}
          closeTo={backTo}
          onClose={onPressClose}
          style={[
            headerStyles.backButtonTransparentBg,
            actionButtonStyles.actionBack,
            light && actionButtonStyles.actionBackClear,
            grey && actionButtonStyles.actionBackGrey,
            backBlack && actionButtonStyles.actionBackBlack,
            styles.back,
            secondary && styles.backSecondary,
            backButtonStyle,
          ]}
        />
      )}
      <View style={headerStyles.central} />
      {children}
      {(logo || title) && (
        <View style={titleStyle}>
          {logo ? (
            <Logo size="small" />
          ) : (
            <Text
              accessibilityRole="header"
              numberOfLines={1}
              style={[headerStyles.title, styles.title, dark && headerStyles.titleDark]}
            >
              {title}
            </Text>
          )}
        </View>
      )}
      {titleContent && <View style={titleStyle}>{titleContent}</View>}
      {onPressAction ? (
        <Button
          accessibilityLabel={actionLabel}
          onPress={onPressAction}
          style={[headerStyles.action, styles.action, actionStyle]}
        >
          {actionContent}
          {actionTitle && (
            <Text
              style={[
                headerStyles.actionTitle,
                dark && headerStyles.actionTitleDark,
                actionTitleStyle,
              ]}
            >
              {actionTitle}
            </Text>
          )}
        </Button>
      ) : (
        actionContent
      )}
      {matchStatusBar && <MatchingStatusBar dark={dark} />}
    </View>
  )
}

/** Covered screens stay mounted, so only the focused one sets the status bar. */
function MatchingStatusBar({ dark }: { dark: boolean }) {
  const isFocused = useIsFocused()
  if (!isFocused) return null
  return (
    <StatusBar
      translucent
      backgroundColor={dark ? colors.hardlyVisible : colors.barelyThere}
      barStyle={dark ? 'light-content' : 'dark-content'}
    />
  )
}

const rowHeight = units.size.header - units.size.statusBar
const discSize = 43

const styles = StyleSheet.create({
  /** The focus outline surrounds the visible action, not its whole touch area. */
  action: { outlineOffset: -1.5 * units.spacing },
  /** Centres the title when there is no action at the right end. */
  centralTitle: { right: headerStyles.titleWrap.left },
  /** As high as its text: a line as high as the bar would grow with the phone's text size, and push the title out. */
  title: { maxWidth: '100%', lineHeight: font.bodyS.lineHeight },
  /** Vertically in line with the title. Anchored at the top, so that a screen can move it by `marginTop`. */
  back: {
    bottom: 'auto',
    marginTop: units.size.statusBar + (rowHeight - discSize) / 2,
    marginLeft: units.spacing,
    borderWidth: 0,
  },
  backSecondary: { marginTop: (rowHeight - discSize) / 2 },
})
