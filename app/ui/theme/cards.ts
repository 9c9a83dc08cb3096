import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { hexToAlpha } from '../../core/hex'
import { borderRadius } from './borders'
import { centered } from './centered'
import { fromWindow } from './fromWindow'
import { font } from './typography'
import { units } from './units'

const { spacing, cardSpacing, controlsPaddingVert } = units
const coverRadius = units.defaultGrid.borderRadius

const COVER_HEIGHT = 213
const COVER_RATIO = COVER_HEIGHT / 305
const COVER_GAP = 5

const stacked = {
  height: (COVER_HEIGHT - COVER_GAP) / 2,
  width: '100%',
  justifyContent: 'center',
} as const

const largeCard = StyleSheet.create({
  previewEmpty: {
    ...centered,
    alignContent: 'center',
    backgroundColor: colors.darkGrey,
    height: COVER_HEIGHT,
  },
  previewImageSolo: { height: COVER_HEIGHT, width: '100%' },
  previewWrapper: { flex: 1, flexDirection: 'row' },
  previewImageLarge: { width: 159, height: COVER_HEIGHT, marginRight: COVER_GAP },
  previewSubWrapper: {
    flexDirection: 'column',
    flexGrow: 1,
    justifyContent: 'space-between',
    alignItems: 'flex-end',
  },
  previewTopRight: stacked,
  previewBottomRight: stacked,
  previewImage: { borderRadius },
  previewIcon: {},

  inner: {},
  content: { marginTop: spacing },
  titleWrapper: { flexDirection: 'row' },
  title: { ...font.headlineH5, color: colors.titleBlack, textAlign: 'left', flex: 1 },
  titleLarge: {
    ...font.headlineH3,
    color: colors.titleBlack,
    textAlign: 'left',
    flex: 1,
    minWidth: 0,
  },
  heroesIcon: { marginRight: spacing, marginTop: spacing - 1 },
  challengeInfo: {
    ...font.bodyM,
    color: colors.textGrey,
    paddingRight: 4 * spacing,
    marginTop: spacing,
  },
  publishInfo: { paddingTop: spacing, paddingBottom: spacing },
  readMoreAction: { justifyContent: 'flex-start', marginTop: 3 * spacing },
  info: {
    marginTop: 2 * spacing,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'flex-start',
    flexWrap: 'nowrap',
  },
  infoTag: {
    ...centered,
    height: 42,
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: units.buttonBorderRadius,
    paddingVertical: 0,
    paddingHorizontal: 1.25 * spacing,
    flexShrink: 1,
    flexDirection: 'row',
    marginRight: spacing,
  },
  infoDot: {
    width: spacing,
    height: spacing,
    borderRadius: spacing / 2,
    marginRight: spacing,
  },
  infoText: { ...font.labelSmall, flexShrink: 1, color: colors.neutralShadow },
  details: { flex: 1, flexDirection: 'row', marginTop: 4 },
  action: { alignSelf: 'flex-end' },
  button: { marginTop: 2 * spacing },
})

export const createCardStyle = (width: number, marginRight = 2 * spacing) => ({
  ...largeCard,
  base: {
    width,
    maxWidth: width,
    marginRight,
    paddingBottom: spacing,
    marginBottom: controlsPaddingVert,
    overflow: 'visible' as const,
  },
  preview: {
    width: '100%' as const,
    height: Math.trunc(Math.min(COVER_HEIGHT, width * COVER_RATIO)),
    borderRadius: coverRadius,
    overflow: 'hidden' as const,
    flexDirection: 'row' as const,
    flexWrap: 'wrap' as const,
    justifyContent: 'space-between' as const,
  },
  infoTagFirst: { maxWidth: width * 0.7, flexShrink: 0 },
  infoTagSecond: { maxWidth: width * 0.52 },
})

/** What medium and small cards share. `active` dims the cover of a selected one. */
const compactCard = StyleSheet.create({
  active: {
    ...StyleSheet.absoluteFill,
    ...centered,
    flex: 1,
    borderRadius: coverRadius,
    borderWidth: 3,
    borderColor: colors.neutralBlack,
    backgroundColor: hexToAlpha(colors.neutralBlack, 0.5),
  },
  /** Its colour holds the place of pictures that come late, or never. */
  preview: {
    overflow: 'hidden',
    flexDirection: 'row',
    flexWrap: 'wrap',
    backgroundColor: colors.neutral300,
  },
  previewEmpty: { ...centered, alignContent: 'center', backgroundColor: colors.neutral600 },
  previewIconWrapper: { ...centered, height: '100%', flex: 1 },
  previewIcon: { color: colors.darkerGrey },
  previewIconSaved: { position: 'absolute', bottom: spacing, right: spacing },
  privateIconWrap: {
    ...centered,
    position: 'absolute',
    top: spacing,
    left: spacing,
    width: 28,
    height: 28,
    borderRadius: 24,
    backgroundColor: colors.barelyThere,
  },
  privateIcon: { color: colors.darkerGrey },
  content: {},
})

const mediumCard = StyleSheet.create({
  inner: {
    width: '100%',
    aspectRatio: 1,
    borderRadius: coverRadius,
    marginBottom: spacing / 2,
  },
  // The cover holds up to four images.
  previewImageSolo: { width: '100%', height: '100%' },
  previewImageDuo: { width: '100%', height: '50%' },
  previewImage: { width: '50%', height: '50%' },
  title: { ...font.bodyMBold, color: colors.neutralBlack },
  mediaCount: { ...font.bodyS, color: colors.neutral800 },
})

const smallCard = StyleSheet.create({
  inner: {
    width: '100%',
    aspectRatio: 1.375,
    borderRadius: coverRadius,
    marginBottom: spacing / 2,
  },
  previewImage: { width: '100%', height: '100%' },
  title: { ...font.bodyMBold, color: colors.black },
  mediaCount: { ...font.bodyS, color: colors.neutral800 },
})

/** The cards of challenges, meetups, the blog and collections, in three sizes. */
export const getCards = fromWindow(({ shorter }) => {
  const cardWidth = Math.trunc(Math.min(335, shorter - 4 * spacing))
  const mediumCardWidth = Math.min(250, shorter / 2 - spacing)
  const smallCardWidth = Math.min(150, shorter / 3 - spacing)

  return {
    cardWidth,
    mediumCardWidth,
    smallCardWidth,
    cardStyle: createCardStyle(cardWidth),
    carouselCardStyle: createCardStyle(cardWidth - 2 * spacing, cardSpacing),
    mediumCardStyle: {
      ...compactCard,
      ...mediumCard,
      base: {
        width: mediumCardWidth,
        maxWidth: '100%' as const,
        paddingLeft: spacing,
        paddingRight: spacing,
        marginBottom: 4 * spacing,
      },
      baseFixed: { width: mediumCardWidth },
    },
    smallCardStyle: {
      ...compactCard,
      ...smallCard,
      base: {
        width: smallCardWidth,
        maxWidth: '100%' as const,
        paddingRight: spacing,
        marginBottom: 2 * spacing,
      },
      baseFixed: { width: smallCardWidth },
    },
  }
})

export type CardSize = 'large' | 'medium' | 'small'

/** How many cards of a size fit side by side into a width. */
export function countColumns(size: CardSize, width: number) {
  const { cardWidth, mediumCardWidth, smallCardWidth } = getCards()
  if (size === 'large') return Math.max(1, Math.trunc(width / cardWidth))
  if (size === 'medium') return Math.max(2, Math.trunc(width / mediumCardWidth))
  return Math.max(3, Math.trunc(width / smallCardWidth))
}

/** Lists of cards: columns of them, or one row that scrolls sideways. */
export const listStyle = StyleSheet.create({
  base: { minHeight: '100%' },
  baseHorizontal: { minWidth: '100%', marginBottom: -2 * spacing },
  contentContainer: {
    justifyContent: 'flex-start',
    alignItems: 'flex-start',
    paddingTop: 2 * spacing,
    paddingLeft: spacing,
    paddingBottom: units.size.navClearanceBottom,
  },
  contentContainerHorizontal: {
    paddingTop: spacing,
    paddingLeft: 2 * spacing,
    paddingRight: 2 * spacing,
    paddingBottom: 0,
  },
  emptyContent: { justifyContent: 'center', height: '50%' },
  emptyContentHorizontal: { justifyContent: 'flex-start' },
  spinner: { ...centered, flex: 1 },
})
