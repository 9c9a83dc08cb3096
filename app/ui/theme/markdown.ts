import { colors } from '../../core/colors'
import { units } from './units'

const lineHeight = 15
const listMark = { minWidth: 2 * units.spacing, lineHeight }

/** Notification messages, by the kind of text that the markdown renderer draws. */
export const markdownStyles = {
  text: { lineHeight },
  paragraph: {
    color: colors.textSecondary,
    lineHeight,
    marginTop: 0,
    marginBottom: units.spacing,
  },
  link: { color: colors.text },
  listItem: { paddingBottom: units.spacing / 2 },
  listItemBullet: listMark,
  listItemNumber: listMark,
}
