import { units } from '../ui/theme/units'

// Plain numbers: the page itself counts with them, before the app is there.

const { spacing, defaultGrid } = units
const { homeBanner, statusBar, filter } = units.size

/** The header that floats over the lists; the community's has no filters. */
export const homeHeaderHeightCommunity = homeBanner + statusBar + 2 * spacing
export const homeHeaderHeight = homeHeaderHeightCommunity + filter

/** Between the header and the first medium. */
export const getFeedMargin = (isTablet: boolean) =>
  isTablet ? defaultGrid.tablet.marginTop : spacing
