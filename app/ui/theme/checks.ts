import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { rigid } from './rigid'
import { font } from './typography'
import { units } from './units'

const { spacing } = units

/** The label row of check buttons. */
export const checkStyles = StyleSheet.create({
  wrap: {
    paddingVertical: 2 * spacing,
    flexDirection: 'row',
    justifyContent: 'flex-start',
    alignItems: 'center',
    width: '100%',
  },
  labelWrap: {
    paddingLeft: 2 * spacing,
    flexDirection: 'row',
    justifyContent: 'flex-start',
    alignItems: 'center',
    minHeight: 15,
    flex: 1,
    flexWrap: 'wrap',
  },
  labelWrapHeight: { height: 15 },
  labelWrapWidth: { maxWidth: 250 },
  labelColor: { color: colors.checkLbl, textDecorationLine: 'none' },
  labelColorDark: { color: colors.checkLbl },
  labelSize: {
    ...font.bodyS,
    textAlign: 'left',
    ...rigid,
    color: colors.white,
    textDecorationLine: 'underline',
  },
})
