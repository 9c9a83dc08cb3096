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
import { Spinner } from '../../ui/Spinner'
import { centered } from '../../ui/theme/centered'
import { StackLayers, TabLayers } from './layers'
import { rootLayout } from './rootLayout'
import { ScreenBoundary } from './ScreenBoundary'
import { screens } from './screens'
import { TabBar } from './TabBar'

type Props = { route: Route; isFocused: boolean }

/** Draws a route: its screen, or the navigator that it is. */
export const RouteView = memo(function RouteView({ route, isFocused }: Props) {
  return (
    <FocusContext.Provider value={isFocused}>
      {route.routes ? drawNavigator(route.routeName, route) : <ScreenView route={route} />}
    </FocusContext.Provider>
  )
})

const drawNavigator = (name: StackName | 'Main', node: NavState) =>
  name === 'Main' ? <Tabs node={node} /> : <Stack name={name} node={node} />

/** Draws the routes of a navigator, and tells them which of them shows. */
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

/** A tab is drawn from the time it is first opened. */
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

/** Keyboards and screen readers would never come to the end of an endless list. */
const barFirst = { flexDirection: 'column-reverse' } as const

function ScreenView({ route }: ScreenProps) {
  // A visitor's profile lies beneath the screens for joining, and would ask for what only members get.
  const isBarred = useSelector(
    (state: AppState) => protectedRoutes.has(route.routeName) && !isSignedIn(state),
  )
  if (isBarred) return null
  return (
    <ScreenBoundary
      showBackButton={!tabScreens.has(route.routeName)}
      onRetry={screens[route.routeName].preload}
    >
      <Suspense fallback={<Waiting isDark={darkScreens.has(route.routeName)} />}>
        <LoadedScreen route={route} />
      </Suspense>
    </ScreenBoundary>
  )
}

/** What the tab bar opens: there is nothing below. */
const tabScreens: ReadonlySet<string> = new Set([
  ...navigators.Main.routes,
  navigators.Profile.initial,
])

/** A light page before one of these would flash. */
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

/** Until the code of a screen is there, on the ground that it will have. */
const Waiting = ({ isDark }: { isDark: boolean }) => (
  <View style={[rootLayout.container, centered, isDark ? styles.dark : styles.light]}>
    <Spinner color={isDark ? colors.white : undefined} />
  </View>
)

function LoadedScreen({ route }: ScreenProps) {
  const code = screens[route.routeName].get()
  const Screen = code instanceof Promise ? use(code) : code
  return <Screen route={route} />
}

const styles = StyleSheet.create({
  dark: { backgroundColor: colors.neutralShadow },
  light: { backgroundColor: colors.white },
})
