import { Platform, StyleSheet } from 'react-native'
import { colors } from '../core/colors'
import { actionButtonStyles, actionStyles } from '../ui/theme/actions'
import { borderRadius } from '../ui/theme/borders'
import { centered } from '../ui/theme/centered'
import { fromWindow } from '../ui/theme/fromWindow'
import { bodyLineHeightMultiplier, font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

const { spacing, controlsPaddingVert } = units
const { statusBar, bottomInset, icon } = units.size
const gutter = 2 * spacing
const previewGap = 5
const previewRadius = 2 * borderRadius
/** The greatest width of a page's texts. */
export const TEXT_WIDTH = 720
const videoMark = icon.small + spacing

const box = {
  backgroundColor: colors.white,
  borderRadius: 16,
  borderWidth: 1,
  borderColor: colors.borderGrey,
}

const prizeMark = {
  ...centered,
  width: 24,
  height: 24,
  marginRight: 2 * spacing,
  marginLeft: spacing,
}

const styles = StyleSheet.create({
  sectionWrap: { backgroundColor: colors.white },
  section: {
    width: '100%',
    paddingTop: 2 * spacing,
    paddingBottom: 2 * spacing,
    paddingHorizontal: 2 * gutter,
  },
  sectionStyleDark: { backgroundColor: colors.black },
  sectionStyleRounded: {
    backgroundColor: colors.lightGrey,
    borderTopLeftRadius: 4 * spacing,
    borderTopRightRadius: 4 * spacing,
    paddingTop: 6 * spacing,
  },
  sectionHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    paddingVertical: spacing,
    width: '100%',
  },
  sectionHeaderCenter: { justifyContent: 'center' },
  // A word may be longer than the line.
  sectionTitleText: { ...font.headlineH3, color: colors.titleBlack2, flexShrink: 1, minWidth: 0 },
  sectionTitleSuffixText: { ...font.headlineH3, color: colors.textGrey, marginLeft: spacing },
  sectionHeaderText: {
    ...font.headlineH3,
    color: colors.titleBlack2,
    flexWrap: 'wrap',
    flexDirection: 'row',
    textAlign: 'center',
  },
  sectionTextSpacing: { marginBottom: 2 * spacing },
  sectionTextLight: { color: colors.white },
  sectionContent: { marginTop: 0 },
  sectionContentC: { ...centered, width: '100%' },
  sectionRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    width: '100%',
    marginBottom: 2 * spacing,
  },
  sectionSubtext: {
    ...box,
    ...centered,
    marginVertical: controlsPaddingVert,
    paddingHorizontal: 2 * spacing,
    paddingBottom: 2 * spacing,
    paddingTop: 1.75 * spacing,
    flexDirection: 'row',
  },
  supertext: { ...font.bodyS, color: colors.darkerGrey },
  subtext: { ...font.bodyMBold, color: colors.textMain },
  link: { ...font.bodyMBold, textDecorationLine: 'underline', color: colors.black },

  /** Pinned to the foot of the page. */
  mainAction: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: colors.borderGrey,
    backgroundColor: colors.white,
    paddingTop: 2 * spacing,
    paddingBottom: bottomInset + 2 * spacing,
    paddingHorizontal: 2 * spacing,
  },
  datebox: {
    ...box,
    ...centered,
    marginRight: 2 * spacing,
    paddingVertical: spacing,
    paddingHorizontal: 2 * spacing,
    minWidth: 48,
  },
  dateboxMonth: {
    ...font.bodyS,
    color: colors.brightRed,
    fontSize: 9,
    lineHeight: 9 * bodyLineHeightMultiplier,
  },
  dateboxDay: { ...font.bodyMBold, marginTop: -spacing / 2, color: colors.black },
  prizeImage: prizeMark,
  restrictionBanner: {
    ...centered,
    minHeight: units.buttonHeight,
    paddingVertical: spacing / 2,
    borderWidth: 2,
    borderRadius: units.borderRadiusSmall,
    borderColor: colors.borderGrey,
    paddingLeft: 2 * spacing,
    paddingRight: 2 * spacing,
    marginBottom: 3 * spacing,
    flexDirection: 'row',
    alignSelf: 'center',
  },
  restrictionBannerIcon: { marginRight: spacing },
  restrictionBannerText: { ...font.bodySBold, color: colors.textMain, flexShrink: 1 },

  winnerInfo: {
    marginTop: spacing,
    justifyContent: 'flex-start',
    alignItems: 'flex-start',
    width: '100%',
  },
  winnerUser: {
    ...centered,
    width: '100%',
    alignSelf: 'center',
    flexDirection: 'column',
    marginBottom: 0,
  },
  winnerPrizeText: {
    ...font.bodyM,
    width: '100%',
    color: colors.darkerGrey,
    textAlign: 'center',
  },
  winnerVideoIcon: {
    ...centered,
    position: 'absolute',
    top: spacing,
    left: spacing,
    width: videoMark,
    height: videoMark,
    padding: spacing / 2,
    borderRadius: 3,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },

  socialItem: {
    ...actionButtonStyles.action,
    marginBottom: 0,
    marginRight: spacing,
    paddingLeft: 2 * spacing,
    paddingRight: 2 * spacing,
    minWidth: 90,
    borderWidth: 2,
    borderColor: colors.borderGrey,
  },
  socialItemLbl: { ...actionStyles.actionTitle, color: colors.textMain },

  // The pictures of a cover fill whatever place it has.
  previewWrapper: { flex: 1, flexDirection: 'row', gap: previewGap },
  previewSubWrapper: { flex: 1, gap: previewGap },
  previewEmpty: { backgroundColor: colors.darkGrey },
  previewImage: {},
  previewImageSolo: { height: '100%', width: '100%' },
  previewImageLarge: { flex: 1 },
  previewTopRight: { flex: 1 },
  previewBottomRight: { flex: 1 },

  storyBody: {
    flex: 1,
    padding: 3 * spacing,
    justifyContent: 'flex-start',
    alignItems: 'flex-start',
  },
  storyText: { ...font.bodyMBold, color: colors.black, marginBottom: 2 * spacing },
  storyUser: { alignSelf: 'flex-start' },
})

/**
 * The pages of challenges, meetups and articles. `previewSpacing` is the height of an article's header image.
 * The names of the cover's parts are those of the large cards, so that one collage draws both.
 */
export const getChallengeLayout = fromWindow(({ width, height, shorter, longer }) => {
  const previewSpacing = longer / 3
  // Long lines are hard to read: in a wide window the texts stand in its middle.
  // A phone or tablet that was on its side when the app started may be held upright later.
  const breadth = Platform.OS === 'web' ? width : shorter
  const edge = Math.max(2 * gutter, (breadth - TEXT_WIDTH) / 2)
  const room = shorter - 4 * gutter
  const tileHeight = Math.trunc(Math.min(238, room * 0.7))
  const tileWidth = Math.min(340, room - 4 * spacing)

  const sized = {
    img: {
      width: '100%',
      height: previewSpacing,
      backgroundColor: colors.border,
      marginBottom: controlsPaddingVert,
    },
    section: { ...styles.section, paddingHorizontal: edge },
    mainAction: { ...styles.mainAction, paddingHorizontal: Math.max(gutter, edge - gutter) },
    /** A strip runs from edge to edge, and begins where the texts do. */
    winnerListWrap: { marginTop: spacing, marginBottom: 3 * spacing, marginHorizontal: -edge },
    storyWrap: { marginTop: 4 * spacing, marginBottom: 2 * spacing, marginHorizontal: -edge },
    stories: { paddingHorizontal: edge },

    /** From edge to edge, under the status bar. */
    preview: {
      width: '100%',
      height: statusBar + Math.trunc(Math.max(tileHeight, Math.min(width, height) * 0.45)),
    },
    winnerWrap: { width: tileWidth, marginRight: 2 * spacing },
    winnerMediaWrap: { height: tileHeight, borderRadius: previewRadius, overflow: 'hidden' },
    story: {
      overflow: 'hidden',
      width: tileWidth,
      marginRight: 2 * spacing,
      borderRadius: 4 * spacing,
      backgroundColor: colors.white,
    },
    storyImageWrap: { height: tileHeight, width: '100%', backgroundColor: colors.neutral300 },
  } as const

  return { previewSpacing, challengeLayout: { ...styles, ...sized } }
})

const listMark = { paddingTop: Platform.OS === 'android' ? 0 : 4, minWidth: 2 * spacing }
const listText = { ...font.bodyS, color: colors.textMain }

/** The styles of markdown texts in challenges, meetups and the blog, by the kind of markdown node. */
export const markdownStyles = {
  text: { ...font.bodyM, color: colors.textMain },
  paragraph: { ...font.bodyM, color: colors.textMain, marginBottom: spacing },
  em: { fontStyle: 'normal' },
  heading1: {
    ...font.headlineH3,
    color: colors.titleBlack2,
    marginBottom: 0,
    marginTop: spacing,
  },
  heading2: {
    ...font.headlineH4,
    color: colors.titleBlack2,
    marginBottom: 0,
    marginTop: 2 * spacing,
  },
  heading3: {
    ...font.headlineH5,
    color: colors.titleBlack2,
    marginBottom: 0,
    marginTop: 2 * spacing,
  },
  heading4: { ...font.bodyM, color: colors.titleBlack2, marginBottom: 0, marginTop: 2 * spacing },
  heading5: { ...font.bodyS, color: colors.titleBlack2, marginBottom: 0, marginTop: 2 * spacing },
  link: {
    color: colors.green,
    textDecorationLine: 'underline',
    textDecorationColor: colors.green,
    textDecorationStyle: 'solid',
  },
  listItem: { marginBottom: spacing / 2 },
  listItemNumber: listMark,
  listItemBullet: listMark,
  listItemOrderedContent: listText,
  listItemUnorderedContent: listText,
} as const
