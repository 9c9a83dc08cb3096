import { minBy } from 'es-toolkit'

/** Wide letters are as wide as this share of their size; most are narrower. */
const LETTER = 0.62
/** These can break after each sign. */
const breaks = /[\s\u2E80-\u9FFF\uFF00-\uFFEF]+/

/** The size, at most `size`, in which no word of a text is wider than `width`. */
export function fitWords(text: string, size: number, width: number) {
  const longest = Math.max(...text.split(breaks).map((word) => word.length))
  return Math.min(size, Math.floor(width / (longest * LETTER)))
}

/** Letters of whole texts, with the spaces between them. */
const AVERAGE = 0.52

/** One line, unless it had to be much smaller for that. Then two of like length: a box around them closes at their words. */
export function fitLines(text: string, size: number, width: number) {
  const fitted = Math.min(size, Math.floor(width / (text.length * AVERAGE)))
  if (fitted >= 0.75 * size) return { text, size: fitted }
  const spaces = [...text.matchAll(/ /g)].map(({ index }) => index)
  const middle = minBy(spaces, (space) => Math.abs(space - text.length / 2))
  return { text: middle ? `${text.slice(0, middle)}\n${text.slice(middle + 1)}` : text, size }
}
