import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { centered } from './centered'
import { fromWindow } from './fromWindow'
import { bold, font } from './typography'
import { RadiusValues, units } from './units'

const { spacing } = units

export const NUM_COLUMNS = 3
/** On the left and on the right of each tile. */
export const COLUMN_SPACING = 6
/** Below each tile. */
const COLUMN_SPACING_VERTICAL = 16
/** The greatest width of the list: in a wide window, three tiles would otherwise fill the screen. */
export const PICKER_WIDTH = 720

/** The media picker. Its tiles are squares that share the width of the list. */
export const pickerStyles = StyleSheet.create({
  tile: {
    aspectRatio: 1,
    marginHorizontal: COLUMN_SPACING,
    marginBottom: COLUMN_SPACING_VERTICAL,
    overflow: 'hidden',
    borderRadius: units.borderRadiusMedium,
    backgroundColor: colors.borderLight,
  },
  selected: {
    ...StyleSheet.absoluteFill,
    borderRadius: units.borderRadiusMedium,
    borderWidth: 4,
    borderColor: colors.sunshineDark,
    backgroundColor: 'rgba(25, 25, 25, 0.4)',
  },
  place: {
    ...centered,
    position: 'absolute',
    top: spacing,
    right: spacing,
    width: 20,
    height: 20,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.neutralWhite,
  },
  placeText: {
    ...font.bodyS,
    ...bold,
    fontSize: 12,
    lineHeight: 16,
    color: colors.neutralBlack,
  },
  video: { position: 'absolute', top: spacing, left: spacing },
})

/** `PREVIEW_SIZE` is the side of a tile that fills its share of the window. */
export const getPicker = fromWindow(({ width }) => {
  const margins = 2 * NUM_COLUMNS * COLUMN_SPACING + 4 * spacing
  return { PREVIEW_SIZE: (Math.min(width, PICKER_WIDTH) - margins) / NUM_COLUMNS }
})
