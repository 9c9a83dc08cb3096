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
 * The safe area for the screens: in landscape, the notch and Android's buttons cover the ends of the window. `onLayout`
 * reports the size between them, which doesn't change when a keyboard opens.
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
