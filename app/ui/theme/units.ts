import { device } from '../../platform/device'

/** Lengths in points. */
export const units = {
  spacing: 8,
  controlSpacing: 10,
  cardSpacing: 20,
  headerSpacing: 16,
  controlsPaddingVert: 23,
  controlsPaddingHoriz: 18,
  modalPadding: 40,
  modalPaddingHorizontal: 20,

  borderRadiusMax: 31,
  borderRadiusXLarge: 25,
  borderRadiusLarge: 20,
  borderRadiusMedium: 15,
  borderRadius: 12,
  borderRadiusSmall: 6,
  tabsRadiusHeaderHeight: 30,

  buttonHeight: 50,
  buttonHeightSmall: 40,
  buttonHeightLarge: 55,
  buttonBorderRadius: 12,
  buttonIconSize: 16,
  modalCloseBar: 4,

  defaultGrid: {
    padding: { top: 17, left: 20, right: 20 },
    borderRadius: 12,
    gap: 12,
    parentWidthOffset: 24,
    tablet: { marginTop: 22, gap: 22, parentOffsetWidth: 44 },
  },
  communityFeed: {
    padding: { top: 17, horizontal: 16 },
    borderRadius: 12,
    pinnedPost: { padding: { horizontal: 24 } },
  },
  feedPadding: {
    header: { left: 16, right: 16 },
    controls: { top: 12, left: 16, right: 16, bottom: 30 },
    users: { top: 22, left: 16, right: 16, bottom: 22 },
  },
  filtersPadding: { left: 24, right: 24 },

  size: {
    filter: 50,
    header: 60 + device.statusBar,
    homeBanner: 60,
    heroBadge: 32,
    search: 50,
    tabBarHeight: 60,
    /** The bottom navigation bar, without the inset below it. */
    nav: 56,
    statusBar: device.statusBar,
    bottomInset: device.bottomInset,
    /** What scrolling content leaves free above the bottom navigation bar. */
    navClearanceBottom: device.navClearanceBottom,
    icon: { mini: 12, tiny: 16, small: 22, default: 24, large: 30, xlarge: 40, huge: 80, grid: 24 },
    navIcon: 24,
    avatar: {
      small: 32,
      medium: 40,
      large: 53,
      xlarge: 80,
      xxlarge: 105,
      profile: 110,
      reactions: 48,
      feed: 48,
    },
    logo: { small: { width: 69, height: 16 }, large: { width: 176, height: 38 } },
    media: { large: 1024, medium: 650, small: 250 },
  },
}

/** Corner radii by shape. `CIRCLE` rounds a box of any size fully. */
export const RadiusValues = { CIRCLE: 999, SQUARE: 24, PILL: 16, BUTTON: 12 }
