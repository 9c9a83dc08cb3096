import { memo, Suspense, use, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { leaveRoute } from '../../core/actions'
import { colors } from '../../core/colors'
import { FocusContext, useIsFocused } from '../../core/navigation/focus'
import {
  navigators,
  protectedRoutes,
  type ScreenName,
  type StackName,
} from '../../core/navigation/routes'
import type { ScreenProps } from '../../core/navigation/screen'
import type { NavState, Route } from '../../core/navigation/state'
import type { AppState } from '../../state'
import { isSignedIn } from '../../state/users/auth'
import { CodeSpinner } from '../../ui/CodeSpinner'
import { Header } from '../../ui/Header'
import { centered } from '../../ui/theme/centered'
import { useIsLate } from '../../ui/useIsLate'
import { StackLayers, TabLayers } from './layers'
import { rootLayout } from './rootLayout'
import { ScreenBoundary } from './ScreenBoundary'
import { screens } from './screens'
import { TabBar } from './TabBar'

type Props = { route: Route; isFocused: boolean }

/** Renders a route: a screen, or a nested navigator. */
export const RouteView = memo(function RouteView({ route, isFocused }: Props) {
  return (
    <FocusContext.Provider value={isFocused}>
      {route.routes ? drawNavigator(route.routeName, route) : <ScreenView route={route} />}
    </FocusContext.Provider>
  )
})

const drawNavigator = (name: StackName | 'Main', node: NavState) =>
  name === 'Main' ? <Tabs node={node} /> : <Stack name={name} node={node} />

/** Gives the function that renders a navigator's routes, and tells each whether it is focused. */
function useDraw({ routes, index }: NavState) {
  const isFocused = useIsFocused()
  const active = routes[index]?.key ?? ''
  const draw = (route: Route) => (
    <RouteView route={route} isFocused={isFocused && route.key === active} />
  )
  return { active, draw }
}

function Stack({ name, node }: { name: StackName; node: NavState }) {
  const dispatch = useDispatch()
  const handleLeave = (key: string) => dispatch(leaveRoute(key))
  return <StackLayers {...useDraw(node)} name={name} routes={node.routes} onLeave={handleLeave} />
}

/** Tabs are lazy: each mounts when it is first opened, and then stays mounted. */
function Tabs({ node }: { node: NavState }) {
  const { active, draw } = useDraw(node)
  const [opened, setOpened] = useState<readonly string[]>([])
  if (!opened.includes(active)) setOpened([...opened, active])

  return (
    <View style={[rootLayout.container, barFirst]}>
      <TabBar active={active} />
      <TabLayers
        routes={node.routes.filter(({ key }) => opened.includes(key))}
        active={active}
        draw={draw}
      />
    </View>
  )
}

/** Puts the tab bar before the screens in the focus order: after an endless list, nobody could reach it. */
const barFirst = { flexDirection: 'column-reverse' } as const

function ScreenView({ route }: ScreenProps) {
  // For visitors, the profile is mounted beneath the sign-up, and would request what only members get.
  const isBarred = useSelector(
    (state: AppState) => protectedRoutes.has(route.routeName) && !isSignedIn(state),
  )
  if (isBarred) return null
  const showBackButton = !tabScreens.has(route.routeName)
  const isDark = darkScreens.has(route.routeName)
  return (
    <ScreenBoundary showBackButton={showBackButton} onRetry={screens[route.routeName].preload}>
      <Suspense fallback={<Waiting isDark={isDark} showBackButton={showBackButton} />}>
        <LoadedScreen route={route} />
      </Suspense>
    </ScreenBoundary>
  )
}

/** The screens beside the tab bar: they have no screen below to go back to. "Upload" hides the bar. */
const tabScreens: ReadonlySet<string> = new Set([
  ...navigators.Main.routes.filter((name) => name !== 'Upload'),
  navigators.Profile.initial,
])

/** The screens with a dark background: a light placeholder would flash before them. */
const darkScreens: ReadonlySet<string> = new Set<ScreenName>([
  'Me',
  'User',
  'Media',
  'Signup',
  'SignupEmail',
  'Login',
  'MeetupTicketScan',
  'MonthlyStats',
  'MilestoneCelebration',
  'YearInReview',
])

/** The placeholder while the code of a screen loads, with the background of that screen. */
function Waiting({ isDark, showBackButton }: { isDark: boolean; showBackButton: boolean }) {
  const isLate = useIsLate(LATE)
  return (
    <View style={[rootLayout.container, centered, isDark ? styles.dark : styles.light]}>
      {isLate && showBackButton && <Header fixed clear dark={isDark} />}
      <CodeSpinner color={isDark ? colors.white : undefined} />
    </View>
  )
}

/** Milliseconds after which people may want to go back before the screen has come. */
const LATE = 1500

function LoadedScreen({ route }: ScreenProps) {
  const code = screens[route.routeName].get()
  const Screen = code instanceof Promise ? use(code) : code
  return <Screen route={route} />
}

const styles = StyleSheet.create({
  dark: { backgroundColor: colors.neutralShadow },
  light: { backgroundColor: colors.white },
})
