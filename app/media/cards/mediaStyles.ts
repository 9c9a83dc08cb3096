import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

const { spacing, feedPadding, defaultGrid } = units
const { borderRadius } = defaultGrid

export const iconSize = units.size.icon.grid
export const iconColor = colors.neutral900
/** Over a picture or a dark bar. */
export const iconColorLight = colors.white
export const likedColor = colors.strawberry

/** The background while a picture loads. Clips name no colour, and white icons must be visible on this, too. */
export const getGround = ({ color }: { readonly color?: string }) => color ?? colors.midGrey

const controlSpacing = 2 * spacing
export const controlHeight = units.size.avatar.small + controlSpacing

const inset = ({
  top,
  bottom,
  left,
  right,
}: Record<'top' | 'bottom' | 'left' | 'right', number>) => ({
  paddingTop: top,
  paddingBottom: bottom,
  paddingLeft: left,
  paddingRight: right,
})

const overlay = { position: 'absolute', left: 0, width: '100%' } as const

/** The card of the default grid. */
export const mediumMediaStyles = StyleSheet.create({
  root: { width: '100%', alignItems: 'center' },
  imgWrap: { width: '100%', overflow: 'hidden' },
  controls: { flexDirection: 'row', alignItems: 'center' },
  controlsNormal: { ...inset(feedPadding.controls), backgroundColor: colors.white },
  controlsCondensed: {
    ...overlay,
    bottom: 0,
    alignItems: 'flex-end',
    padding: 2 * spacing,
    borderRadius,
  },
  controlUser: { flexDirection: 'row', ...inset(feedPadding.users) },
  user: { flex: 1, alignSelf: 'center' },
  gridOverlay: {
    ...overlay,
    top: 0,
    paddingVertical: defaultGrid.padding.top,
    paddingHorizontal: defaultGrid.padding.left,
    borderRadius,
    zIndex: 1,
  },
  gridOverlayCondensedTop: { flexDirection: 'row', justifyContent: 'space-between' },
  icon: { ...centered, marginRight: controlSpacing },
  iconCondensed: { ...centered, width: 38, height: 38, borderRadius: 10, marginLeft: 6 },
})

/** The small tile of grids. */
export const smallMediaStyles = StyleSheet.create({
  wrap: { marginVertical: 2 * spacing },
  imgWrap: { borderRadius },
  statusWrapper: { position: 'absolute', top: spacing, left: spacing },
  /** Presses go to the picture. */
  statsOverview: { ...overlay, bottom: 0, padding: spacing, pointerEvents: 'none' },
  statsOverviewRow: { flexDirection: 'row', justifyContent: 'space-between' },
  statsOverviewLabelWrap: { flexShrink: 1 },
  // Small enough for the longest labels of any language to fit side by side on a small phone.
  statsOverviewLabel: { ...font.bodyS, fontSize: 12, color: colors.white },
  statsOverviewValue: { ...font.bodyL, color: colors.white },
  imgStatsOverlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    backgroundColor: colors.hardlyVisible,
  },
})
