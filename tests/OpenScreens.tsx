import type { ComponentType } from 'react'
import { Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { FocusContext } from '../app/core/navigation/focus'
import type { ScreenProps } from '../app/core/navigation/screen'
import { getActiveRoute } from '../app/core/navigation/state'
import type { AppState } from '../app/state'

type Props = { name: string; Screen: ComponentType<ScreenProps> }

/** All open screens of one kind, each over the last, and the name of the screen that shows. */
export function OpenScreens({ name, Screen }: Props) {
  const nav = useSelector((state: AppState) => state.nav)
  const active = getActiveRoute(nav)
  const open = nav.routes[nav.index]?.routes ?? []
  return (
    <>
      <Text>{`On ${active.routeName}`}</Text>
      {open.map(
        (route) =>
          !route.routes &&
          route.routeName === name && (
            <FocusContext key={route.key} value={route === active}>
              <View aria-hidden={route !== active}>
                <Screen route={route} />
              </View>
            </FocusContext>
          ),
      )}
    </>
  )
}
