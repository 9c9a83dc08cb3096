import { View } from 'react-native'
import { useDispatch } from 'react-redux'
import { UnreadMark } from '../../community/notifications/UnreadMark'
import { closeToggle, jumpTo } from '../../core/actions'
import { colors } from '../../core/colors'
import { refocus } from '../../core/navigation/focus'
import { navigators, type TabName } from '../../core/navigation/routes'
import { type Label, useTranslation } from '../../core/texts/translation'
import { useBottomInset } from '../../platform/useBottomInset'
import ProfileIcon from '../../profile/ProfileIcon'
import { Icon, type IconName } from '../../ui/Icon'
import { lazyComponent } from '../../ui/lazyComponent'
import { OverlayBoundary } from '../../ui/OverlayBoundary'
import { TabButton } from '../../ui/TabButton'
import { units } from '../../ui/theme/units'
import { ConnectedToggler } from '../../ui/toggles/ConnectedToggler'
import { useIsKeyboardShown } from '../../ui/useIsKeyboardShown'
import { usePageTitle } from '../../ui/usePageTitle'
import { GlobalUploadButton } from '../../uploads/GlobalUploadButton'
import { rootLayout } from './rootLayout'
import { screens } from './screens'

type Look = { label: Label; icon: IconName; activeIcon: IconName }

const looks: Readonly<Record<TabName, Look>> = {
  Home: { label: 'translation:navigation.home', icon: 'home', activeIcon: 'homeFilled' },
  CommunityHub: {
    label: 'translation:navigation.community',
    icon: 'communityFeed',
    activeIcon: 'communityFeed',
  },
  Upload: { label: 'translation:navigation.upload', icon: 'plus', activeIcon: 'plusFilled' },
  Explore: { label: 'translation:navigation.explore', icon: 'search', activeIcon: 'searchFilled' },
  Profile: { label: 'translation:navigation.profile', icon: 'user', activeIcon: 'userFilled' },
}

const AddMenu = lazyComponent(() => import('../../uploads/AddMenu'), 'AddMenu')

/** The bottom bar. It is hidden while the upload editor or the keyboard is open. */
export function TabBar({ active }: { active: string }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const isKeyboardShown = useIsKeyboardShown()
  const shown = navigators.Main.routes.find((name) => name === active)
  usePageTitle(shown && t(looks[shown].label))
  const inset = useBottomInset()
  if (active === 'Upload' || isKeyboardShown) return null

  return (
    <>
      <View role="navigation">
        <View
          accessibilityRole="tablist"
          style={[rootLayout.tabs, { height: units.size.nav + inset, paddingBottom: inset }]}
        >
          {navigators.Main.routes.map((name) => {
            const { label, icon, activeIcon } = looks[name]
            const isActive = name === active
            const handlePress = () => {
              dispatch(jumpTo(name))
              if (isActive) refocus()
            }
            const tabIcon = (
              <Icon
                name={isActive ? activeIcon : icon}
                size={units.size.navIcon}
                color={isActive ? colors.neutralShadow : colors.neutral700}
              />
            )
            const Button = name === 'Upload' ? GlobalUploadButton : TabButton
            return (
              <Button
                key={name}
                label={t(label)}
                isActive={isActive}
                onPressIn={screens[name === 'Profile' ? 'Me' : name].preload}
                onPress={handlePress}
              >
                {name === 'Profile' ? (
                  <ProfileIcon focused={isActive}>{tabIcon}</ProfileIcon>
                ) : (
                  <View>
                    {tabIcon}
                    {name === 'Home' && <UnreadMark />}
                  </View>
                )}
              </Button>
            )
          })}
        </View>
      </View>
      <ConnectedToggler name="nav_add_menu">
        <OverlayBoundary onClose={() => dispatch(closeToggle('nav_add_menu'))}>
          <AddMenu />
        </OverlayBoundary>
      </ConnectedToggler>
    </>
  )
}
