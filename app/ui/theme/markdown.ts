import { colors } from '../../core/colors'
import { font } from './typography'
import { units } from './units'

const listMark = { minWidth: 2 * units.spacing }

/** Notification messages, by the kind of text that the markdown renderer draws. They look like those in plain words. */
export const markdownStyles = {
  text: { ...font.bodyM, color: colors.textSecondary },
  paragraph: { marginBottom: units.spacing },
  link: { color: colors.textMain, textDecorationLine: 'underline' },
  listItem: { paddingBottom: units.spacing / 2 },
  listItemBullet: listMark,
  listItemNumber: listMark,
} as const
