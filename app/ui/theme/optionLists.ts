import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { rigid } from './rigid'
import { font, headlineLineHeightMultipliers } from './typography'
import { units } from './units'

const { spacing } = units

export const optionListStyles = StyleSheet.create({
  base: { flex: 1, width: '100%' },
  contentContainer: {
    flexGrow: 1,
    justifyContent: 'flex-start',
    alignItems: 'flex-start',
    width: '100%',
  },
  itemBase: {
    ...rigid,
    flexDirection: 'row',
    justifyContent: 'flex-start',
    alignItems: 'center',
    paddingVertical: spacing + 2,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    width: '100%',
  },
  itemPart: { flex: 1, paddingRight: spacing },
  itemText: { ...font.bodyM, color: colors.titleBlack },
  itemSecondaryText: { ...font.bodyS, color: colors.fieldLbl, textAlign: 'right' },
  heading: {
    marginTop: spacing,
    paddingVertical: spacing,
    paddingHorizontal: 2 * spacing,
    flexDirection: 'row',
    justifyContent: 'flex-start',
    alignItems: 'flex-start',
    width: '100%',
  },
  headingText: {
    ...font.headlineH5,
    fontSize: 11,
    lineHeight: 11 * headlineLineHeightMultipliers.H5,
    color: colors.textTertiary,
    textAlign: 'left',
  },
})
