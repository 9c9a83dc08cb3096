import type { Figure } from '../../core/api'
import { colors } from '../../core/colors'

const highlights: Readonly<Partial<Record<Figure, string>>> = {
  downloads: 'rgb(0, 181, 112)',
  likes: 'rgb(190, 21, 112)',
  followers: 'rgb(232, 149, 16)',
}

/** The colour that marks a figure on its tile and in the graph. */
export const getHighlightColor = (figure: Figure) => highlights[figure] ?? colors.activeHighlight2
