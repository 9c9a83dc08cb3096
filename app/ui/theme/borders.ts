import { colors } from '../../core/colors'
import { units } from './units'

export const borderWidth = 2
export const borderColor = colors.border
export const { borderRadius, borderRadiusSmall } = units

/** To spread into other styles. */
export const border = { borderWidth, borderColor }
export const boxBorder = { ...border, borderRadius }
