import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { centered } from './centered'
import { bold, font } from './typography'
import { RadiusValues, units } from './units'

const { spacing } = units
const { small: avatar } = units.size.avatar
const inputHeight = 48

/** What the input below a list of comments covers: the list leaves it free at its end. */
export const FOOTER_INPUT_HEIGHT = inputHeight + 2 * spacing + 35

export const commentStyles = StyleSheet.create({
  container: { width: '100%', marginBottom: 2 * spacing },
  containerReply: {
    padding: 2 * spacing,
    paddingBottom: 0,
    borderRadius: units.borderRadius,
    backgroundColor: colors.neutral100,
  },
  user: { alignSelf: 'flex-start', maxWidth: '100%' },
  avatar: { marginRight: spacing },
  title: { ...font.bodyL, ...bold, color: colors.neutralShadow },
  counterWrap: {
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.neutral400,
    marginLeft: spacing,
    paddingLeft: 1.5 * spacing,
    paddingRight: 1.5 * spacing,
  },
  counter: { ...font.bodyS, color: colors.neutral800 },
  counterLine: {
    height: 1,
    backgroundColor: colors.neutral400,
    flex: 1,
    marginLeft: 3 * spacing,
  },
  mediaContainer: { paddingLeft: avatar + spacing },
  commentContainer: { marginLeft: avatar + 2 * spacing },
  comment: { ...font.bodyM, color: colors.neutral800 },
  commentAuthorContainer: { flexGrow: 1, marginLeft: spacing, marginRight: spacing },
  actionContainer: { flex: 1, flexDirection: 'row', alignItems: 'flex-start' },
  action: { marginRight: spacing / 2, paddingLeft: 0, paddingRight: 2 * spacing },
  actionAttachment: {
    ...centered,
    width: 35,
    height: 35,
    borderWidth: 1,
    borderColor: colors.neutral400,
    borderRadius: RadiusValues.CIRCLE,
  },
  actionLabel: { ...font.bodyS, color: colors.neutral900 },
  actionSubmit: {
    width: 35,
    height: 35,
    borderRadius: RadiusValues.CIRCLE,
    paddingLeft: 0,
    paddingRight: 0,
  },
  replyCTA: { marginTop: 2 * spacing, marginBottom: 2 * spacing },
  replyCTALabel: { ...font.bodyS, color: colors.neutral800 },
  fieldInputWrap: { flex: 1 },
  fieldInput: {
    ...font.bodyM,
    backgroundColor: colors.neutralWhite,
    padding: spacing,
    minHeight: inputHeight,
    maxHeight: 2 * spacing + 3 * font.bodyM.lineHeight,
    color: colors.neutralBlack,
  },
  fieldInputText: { ...font.bodyM, color: colors.neutralBlack, paddingTop: 0, paddingBottom: 0 },
  noCommentsWrap: { marginBottom: 3 * spacing },
  noComments: { ...font.bodyM, color: colors.neutral800 },
  pinnedPostCommentsText: {
    ...font.labelSmall,
    ...bold,
    color: colors.neutralShadow,
    marginLeft: spacing,
  },
  pinnedPostCommentsDivider: {
    height: 1,
    backgroundColor: colors.neutral400,
    marginBottom: 4 * spacing,
  },
})
