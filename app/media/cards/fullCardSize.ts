import { units } from '../../ui/theme/units'
import { calculateMediaSize } from './mediaSize'

// Only plain numbers: the web page also computes with them before the app has loaded.

type Size = { readonly width: number; readonly height: number }

const { users, controls } = units.feedPadding
export const userHeight = users.top + units.size.avatar.medium + users.bottom
export const controlsHeight = controls.top + units.buttonHeightSmall + controls.bottom

export const getPictureHeight = (media: Size, width: number) =>
  Math.round(width * calculateMediaSize({ media, minHeight: 75 }).aspectRatio)

export const getFullCardHeight = (media: Size, width: number) =>
  userHeight + getPictureHeight(media, width) + controlsHeight
