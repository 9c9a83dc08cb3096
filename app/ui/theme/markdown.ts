import { colors } from '../../core/colors'
import { font } from './typography'
import { units } from './units'

const listMark = { minWidth: 2 * units.spacing }

/** The styles of notifications in markdown, by the kind of text. They look like notifications in plain text. */
export const markdownStyles = {
  text: { ...font.bodyM, color: colors.textSecondary },
  paragraph: { marginBottom: units.spacing },
  link: { color: colors.textMain, textDecorationLine: 'underline' },
  listItem: { paddingBottom: units.spacing / 2 },
  listItemBullet: listMark,
  listItemNumber: listMark,
} as const
