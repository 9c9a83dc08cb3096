/** Wide letters are as wide as this share of their size; most are narrower. */
const LETTER = 0.62
/** These can break after each sign. */
const breaks = /[\s\u2E80-\u9FFF\uFF00-\uFFEF]+/

/** The size, at most `size`, in which no word of a text is wider than `width`. */
export function fitWords(text: string, size: number, width: number) {
  const longest = Math.max(...text.split(breaks).map((word) => word.length))
  return Math.min(size, Math.floor(width / (longest * LETTER)))
}
