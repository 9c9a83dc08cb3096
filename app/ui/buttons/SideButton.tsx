import { StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'
import { centered } from '../theme/centered'
import { RadiusValues, units } from '../theme/units'
import { IconButton, type IconButtonProps } from './IconButton'

type Props = IconButtonProps & { side: 'left' | 'right' }

/** A round button over one side of what it moves. */
export const SideButton = ({ side, 'aria-hidden': isHidden, ...button }: Props) => (
  <View aria-hidden={isHidden} style={[styles.place, { [side]: units.spacing }]}>
    <IconButton {...button} size="small" style={styles.button} />
  </View>
)

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  button: {
    ...centered,
    width: 40,
    height: 40,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.white,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.3)',
  },
})
