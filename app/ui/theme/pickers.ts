import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { centered } from './centered'
import { fromWindow } from './fromWindow'
import { font } from './typography'
import { RadiusValues, units } from './units'

const { spacing } = units

export const NUM_COLUMNS = 3
/** On the left and on the right of each tile. */
export const COLUMN_SPACING = 6
/** Below each tile. */
export const COLUMN_SPACING_VERTICAL = 16

const styles = StyleSheet.create({
  media: { width: '100%', height: '100%' },
  mediaSelected: { opacity: 1 },
  mediaSelectedPosition: {
    ...font.bodyS,
    ...centered,
    position: 'absolute',
    top: spacing,
    right: spacing,
    width: 20,
    height: 20,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.neutralWhite,
    color: colors.neutralBlack,
    zIndex: 1,
  },
  mediaSelectedPositionText: {
    ...font.bodyS,
    fontWeight: '700',
    fontSize: 12,
    lineHeight: 16,
    color: colors.neutralBlack,
  },
  video: { position: 'absolute', top: spacing, left: spacing, overflow: 'hidden' },
})

/** The media picker, and `PREVIEW_SIZE`: the side of its square tiles. */
export const getPicker = fromWindow(({ width }) => {
  const PREVIEW_SIZE = (width - 2 * NUM_COLUMNS * COLUMN_SPACING - 4 * spacing) / NUM_COLUMNS

  const sized = {
    wrap: {
      ...centered,
      backgroundColor: colors.borderLight,
      height: PREVIEW_SIZE,
      marginBottom: COLUMN_SPACING_VERTICAL,
      marginLeft: COLUMN_SPACING,
      marginRight: COLUMN_SPACING,
      overflow: 'hidden',
      borderRadius: units.borderRadiusMedium,
    },
    wrapSquare: { width: PREVIEW_SIZE },
    wrapSelected: {
      position: 'absolute',
      width: PREVIEW_SIZE,
      height: PREVIEW_SIZE,
      overflow: 'hidden',
      borderRadius: units.borderRadiusMedium,
      borderWidth: 4,
      borderColor: colors.sunshineDark,
      opacity: 1,
      backgroundColor: 'rgba(25, 25, 25, 0.4)',
      zIndex: 1,
    },
  } as const

  return { PREVIEW_SIZE, pickerStyles: { ...styles, ...sized } }
})
