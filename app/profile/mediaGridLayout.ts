import { StyleSheet } from 'react-native'
import { colors } from '../core/colors'

/** Screens that show one grid of media below a header. */
export const mediaGridLayout = StyleSheet.create({
  container: { flex: 1, padding: 0, backgroundColor: colors.white },
  media: { marginTop: 0 },
})
