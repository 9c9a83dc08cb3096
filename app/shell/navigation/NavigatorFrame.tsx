import type { ReactNode } from 'react'
import { type LayoutChangeEvent, Platform, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'
import { colors } from '../../core/colors'
import { getActiveRouteName } from '../../core/navigation/state'
import type { AppState } from '../../state'
import { KeyboardFrame } from '../../ui/KeyboardFrame'
import { rootLayout } from './rootLayout'

type Props = { onLayout: (event: LayoutChangeEvent) => void; children: ReactNode }

/**
 * What the phone leaves for the screens: on its side, the notch and Android's buttons lie over the ends of the window.
 * `onLayout` tells the size between them, which stays when a keyboard comes.
 */
export function NavigatorFrame({ onLayout, children }: Props) {
  const { left, right } = useSafeAreaInsets()
  const isPhoto = useSelector(({ nav }: AppState) => getActiveRouteName(nav) === 'Media')
  return (
    <View
      style={[
        rootLayout.container,
        { paddingLeft: left, paddingRight: right },
        isPhoto && styles.black,
      ]}
    >
      <View style={rootLayout.container} onLayout={onLayout}>
        {Platform.OS === 'android' ? (
          <KeyboardFrame fillsWindow style={styles.whole}>
            {children}
          </KeyboardFrame>
        ) : (
          children
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  black: { backgroundColor: colors.neutralBlack },
  whole: { flex: 1 },
})
