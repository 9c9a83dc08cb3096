import { StyleSheet } from 'react-native'
import { Screen, ScreenContainer, ScreenStack, ScreenStackItem } from 'react-native-screens'
import { modalStacks, type RouteName } from '../../core/navigation/routes'
import type { LayersProps, StackProps } from './layers.types'

/** The screens without a back gesture, since a swipe would lose unsaved text. */
const heldScreens: ReadonlySet<string> = new Set<RouteName>(['PostEdit'])

/** The system's own stack with its transitions and its back gesture. */
export function StackLayers({ name, routes, draw, onLeave }: StackProps) {
  const isModal = modalStacks.has(name)
  return (
    <ScreenStack style={styles.stack}>
      {routes.map((route, index) => (
        <ScreenStackItem
          key={route.key}
          screenId={route.key}
          activityState={2}
          gestureEnabled={!isModal && !heldScreens.has(route.routeName)}
          stackAnimation={isModal ? 'slide_from_bottom' : 'default'}
          headerConfig={{ hidden: true }}
          style={StyleSheet.absoluteFill}
          onDismissed={({ nativeEvent: { dismissCount } }) => {
            const lowest = routes[index - dismissCount + 1] ?? route
            onLeave(lowest.key)
          }}
        >
          {draw(route)}
        </ScreenStackItem>
      ))}
    </ScreenStack>
  )
}

export const TabLayers = ({ routes, active, draw }: LayersProps) => (
  <ScreenContainer hasTwoStates style={styles.stack}>
    {routes.map((route) => (
      <Screen
        key={route.key}
        activityState={route.key === active ? 2 : 0}
        style={StyleSheet.absoluteFill}
      >
        {draw(route)}
      </Screen>
    ))}
  </ScreenContainer>
)

const styles = StyleSheet.create({ stack: { flex: 1 } })
