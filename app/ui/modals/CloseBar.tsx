import { StyleSheet, View } from 'react-native'
import { Button, type ButtonProps } from '../buttons/Button'
import { units } from '../theme/units'

/** The bar at the top of a sheet. A press on it or just beside it closes the sheet. */
export const CloseBar = ({ color, style, ...props }: ButtonProps & { color: string }) => (
  <Button hitSlop={units.spacing} {...props} style={[styles.button, style]}>
    <View style={[styles.bar, { backgroundColor: color }]} />
  </Button>
)

const { spacing, modalCloseBar } = units

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    paddingVertical: 1.5 * spacing,
    paddingHorizontal: 2 * spacing,
    // The touch area is larger than the button, and must not be clipped.
    overflow: 'visible',
  },
  bar: { width: 5 * spacing, height: modalCloseBar, borderRadius: modalCloseBar / 2 },
})
