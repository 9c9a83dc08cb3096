import { Platform } from 'react-native'
import { colors } from '../../core/colors'
import { font } from '../theme/typography'
import { units } from '../theme/units'

const { spacing } = units

const listMark = { paddingTop: Platform.OS === 'android' ? 0 : 4, minWidth: 2 * spacing }
const listText = { ...font.bodyS, color: colors.textMain }

/** Articles of challenges, meetups and the blog, by the kind of text that the markdown renderer draws. */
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
