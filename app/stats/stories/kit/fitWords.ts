import { minBy } from 'es-toolkit'

/** The width of a wide letter, as a share of the font size. Most are narrower. */
const LETTER = 0.62
/** Where lines can break: at spaces, and between Chinese or Japanese characters. */
const breaks = /[\s\u2E80-\u9FFF\uFF00-\uFFEF]+/

/** The font size, at most `size`, at which no word of a text is wider than `width`. */
export function fitWords(text: string, size: number, width: number) {
  const longest = Math.max(...text.split(breaks).map((word) => word.length))
  return Math.min(size, Math.floor(width / (longest * LETTER)))
}

/** The average width of a character in whole texts, spaces included. */
const AVERAGE = 0.52

/** Fits a text into one line. If that were much smaller, a line break makes two of similar length, for a tight box. */
export function fitLines(text: string, size: number, width: number) {
  const fitted = Math.min(size, Math.floor(width / (text.length * AVERAGE)))
  if (fitted >= 0.75 * size) return { text, size: fitted }
  const spaces = [...text.matchAll(/ /g)].map(({ index }) => index)
  const middle = minBy(spaces, (space) => Math.abs(space - text.length / 2))
  return { text: middle ? `${text.slice(0, middle)}\n${text.slice(middle + 1)}` : text, size }
}
