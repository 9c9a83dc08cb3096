import { units } from '../ui/theme/units'

// Only plain numbers: the page's inline script needs them, too, before the app has loaded.

const { spacing, defaultGrid } = units
const { homeBanner, statusBar, filter } = units.size

/** The height of the header that floats over the lists. That of the community has no filters. */
export const homeHeaderHeightCommunity = homeBanner + statusBar + 2 * spacing
export const homeHeaderHeight = homeHeaderHeightCommunity + filter

/** The space between the header and the first medium. */
export const getFeedMargin = (isTablet: boolean) =>
  isTablet ? defaultGrid.tablet.marginTop : spacing
