import { StyleSheet } from 'react-native'
import { colors } from '../core/colors'
import { actionButtonStyles, actionStyles } from '../ui/theme/actions'
import { buttonHeights } from '../ui/theme/buttons'
import { centered } from '../ui/theme/centered'
import { rigid } from '../ui/theme/rigid'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

const { spacing, controlsPaddingHoriz, controlsPaddingVert, defaultGrid } = units
const { statusBar, header, avatar, icon } = units.size

// Heights that stand in for the header's own until it has been measured.
export const statsHeaderSize =
  avatar.xxlarge + font.headlineH3.lineHeight + font.headlineH4.lineHeight + 2 * spacing
export const fullHeaderSize =
  statsHeaderSize + (buttonHeights.tiny + 2 * spacing) + buttonHeights.tiny + 3 * spacing
export const headerActionHeight = buttonHeights.primary + units.headerSpacing

const { minWidth: _, ...socialAction } = actionButtonStyles.action

/** The pages of users, one's own among them: a dark header above a white area of tabs. */
export const userLayout = StyleSheet.create({
  container: {
    flex: 1,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'flex-start',
    backgroundColor: colors.neutralShadow,
  },
  content: { zIndex: 1 },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2 },
  headerLandscape: { height: header - statusBar + 2 * spacing },
  headerWindow: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 2,
    overflow: 'hidden',
  },
  compactNameBanner: { height: 40, zIndex: 10 },
  compactNameBannerInner: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  titleContentLabel: {
    ...font.bodyLBold,
    color: colors.white,
    marginLeft: spacing,
  },
  infoHeader: {
    flex: 1,
    flexGrow: 0,
    flexShrink: 0,
    width: '100%',
    paddingTop: units.headerSpacing,
    paddingBottom: units.cardSpacing,
    backgroundColor: colors.neutralShadow,
  },
  tabsWrap: {
    flex: 1,
    backgroundColor: 'transparent',
    paddingHorizontal: defaultGrid.gap,
    marginTop: -spacing,
  },
  tabsWrapLandscape: {
    height: 77,
    paddingHorizontal: defaultGrid.tablet.gap,
    paddingTop: spacing,
    marginBottom: spacing,
  },
  buttonWrap: { height: headerActionHeight },
  backButton: { marginTop: statusBar + spacing },
  backButtonLandscape: { marginTop: 2 * spacing },
  actionContentContainer: {
    position: 'absolute',
    top: statusBar + spacing,
    left: 28,
    right: 28,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  actionContentContainerLandscape: { top: 2 * spacing },

  info: { width: '100%', alignItems: 'center' },
  avatar: {
    ...rigid,
    width: avatar.xxlarge,
    height: avatar.xxlarge,
    marginLeft: 1.5 * spacing,
    marginRight: 1.5 * spacing,
  },
  details: {
    width: '100%',
    marginTop: 2 * spacing,
    marginBottom: controlsPaddingVert + spacing,
  },
  name: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  nameText: { ...font.headlineH2, color: colors.white },
  nameTextDark: { ...font.headlineH5, color: colors.titleBlack },
  bio: { marginVertical: spacing, paddingHorizontal: controlsPaddingHoriz + 5 },
  bioText: { ...font.bodyS, color: colors.searchIcon, textAlign: 'center' },
  action: {
    ...centered,
    position: 'absolute',
    top: 0,
    right: controlsPaddingHoriz,
    ...rigid,
    flexDirection: 'row',
    minWidth: icon.large,
    minHeight: icon.large,
  },
  socialItem: {
    ...socialAction,
    borderColor: colors.neutral900,
    marginBottom: 0,
    marginRight: spacing,
    paddingHorizontal: 2 * spacing,
  },
  socialItemDark: { backgroundColor: colors.neutral900, borderWidth: 0 },
  socialItemLbl: { ...actionStyles.actionTitle, color: colors.white },
  stats: { width: '100%', maxWidth: 560, alignSelf: 'center', flexDirection: 'row' },
  stat: { flex: 1, alignItems: 'center', paddingHorizontal: spacing / 4 },
  statSeparator: {
    top: 10,
    height: '80%',
    width: 1,
    borderRightWidth: 1,
    borderRightColor: colors.neutral900,
  },
  statNum: { ...font.headlineH4, color: colors.white, textAlign: 'center' },
  statTitle: { ...font.bodyS, color: colors.searchIcon, textAlign: 'center' },

  promptWrap: { zIndex: 2 },
  prompt: {
    paddingHorizontal: controlsPaddingHoriz,
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  promptTitle: {
    ...font.headlineH3,
    color: colors.neutralBlack,
    textAlign: 'center',
    marginBottom: 2 * spacing,
  },
  promptText: {
    ...font.bodyM,
    color: colors.neutral800,
    textAlign: 'center',
    marginBottom: 3 * spacing,
  },
  promptButton: { color: colors.white, width: '100%', alignItems: 'center' },
  infoPromptContainer: {
    ...centered,
    width: '100%',
    height: 50,
    flexDirection: 'row',
    backgroundColor: colors.tertiary,
    paddingLeft: 2 * spacing,
    paddingRight: 2 * spacing,
    borderRadius: units.borderRadius,
  },
  infoPromptText: { ...font.bodyMBold, color: colors.white },
})
