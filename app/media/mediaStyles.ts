import { StyleSheet } from 'react-native'
import { centered } from '../ui/theme/centered'
import { colors } from '../ui/theme/colors'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

const { spacing, feedPadding, defaultGrid } = units
const { borderRadius } = defaultGrid

export const iconSize = units.size.icon.grid
export const iconColor = colors.neutral900
/** Over a picture or a dark bar. */
export const iconColorLight = colors.white
export const likedColor = colors.strawberry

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
const filling = { width: '100%', height: '100%' } as const

const card = StyleSheet.create({
  controls: { flexDirection: 'row', alignItems: 'center' },
  controlUser: { flexDirection: 'row', ...inset(feedPadding.users) },
  gridOverlay: {
    ...overlay,
    top: 0,
    paddingVertical: defaultGrid.padding.top,
    paddingHorizontal: defaultGrid.padding.left,
    borderRadius,
    zIndex: 1,
  },
  gridOverlayCondensedTop: { flexDirection: 'row', justifyContent: 'space-between' },
  controlUserCondensed: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    marginHorizontal: 5,
    paddingVertical: units.cardSpacing,
    paddingHorizontal: controlSpacing,
  },
  controlUserCondensedDark: { flexDirection: 'row', paddingHorizontal: units.controlsPaddingVert },
  controlUserAction: { flexDirection: 'row', justifyContent: 'flex-end' },
  icon: { ...centered, marginRight: controlSpacing },
  iconCondensed: { ...centered, width: 38, height: 38, borderRadius: 10, marginLeft: 6 },
  rightAlignFinalFlex: { flex: 1, alignItems: 'flex-end' },
  user: { flex: 1, alignSelf: 'flex-start' },
})

/** The card of the default grid. */
export const mediumMediaStyles = {
  ...card,
  ...StyleSheet.create({
    root: { width: '100%', alignItems: 'center' },
    imgWrap: { width: '100%', overflow: 'hidden' },
    img: filling,
    controlsNormal: { ...inset(feedPadding.controls), backgroundColor: colors.white },
    controlsCondensed: {
      ...overlay,
      bottom: 0,
      alignItems: 'flex-end',
      padding: 2 * spacing,
      borderRadius,
    },
  }),
}

/** A medium on its own screen. */
export const largeMediaStyles = {
  ...card,
  ...StyleSheet.create({
    root: { flex: 1, ...filling },
    imgWrap: { flex: 1, ...filling },
    img: { ...filling, backgroundColor: colors.white },
    imgISO: { backgroundColor: colors.neutralBlack },
    imgThumb: { ...StyleSheet.absoluteFill, backgroundColor: colors.neutralBlack },
    imgMain: { zIndex: 1 },
    content: { ...overlay, bottom: 0, zIndex: 2, justifyContent: 'flex-end', alignItems: 'center' },
    contentDark: {
      ...overlay,
      bottom: 0,
      zIndex: 2,
      justifyContent: 'flex-start',
      alignItems: 'stretch',
    },
    controlsNormal: { ...inset(feedPadding.controls), backgroundColor: colors.white },
    controlsDark: { backgroundColor: colors.neutralBlack, paddingHorizontal: controlSpacing },
    actionWrapper: { flexBasis: 200, flexGrow: 1 },
    actionWrapperSecondary: { flexBasis: 100, flexGrow: 1 },
    actionMain: { width: '100%' },
    actionSecondary: { backgroundColor: colors.transparent, borderColor: colors.neutral900 },
    actionSecondaryLbl: { ...font.bodyM, color: colors.white, textAlign: 'center' },
    rightAlignWrapper: { flexDirection: 'row', justifyContent: 'flex-end' },
  }),
}

/** The small tile of grids. */
export const smallMediaStyles = StyleSheet.create({
  wrap: { marginVertical: 2 * spacing },
  root: { width: '100%', marginBottom: defaultGrid.gap },
  imgWrap: { aspectRatio: 1, borderRadius, overflow: 'hidden' },
  img: filling,
  statusWrapper: { position: 'absolute', top: spacing, left: spacing },
  statsOverview: { ...overlay, bottom: 0, padding: spacing },
  statsOverviewRow: { flexDirection: 'row', justifyContent: 'space-between' },
  statsOverviewLabelWrap: { flexShrink: 1 },
  statsOverviewLabel: { ...font.bodyS, color: colors.white },
  statsOverviewValue: { ...font.bodyL, color: colors.white },
  imgStatsOverlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    backgroundColor: colors.hardlyVisible,
  },
})
