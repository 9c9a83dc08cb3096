import { memoize } from 'es-toolkit'
import i18n, { type Label } from './translation'

export const bigNumberShorthand = ['k', 'M', 'B', 'T', 'Qa', 'Qi', 'Sx', 'Sp']
export const byteShorthand = ['kB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB']

/** 1234 becomes "1.2k", or "1,2k" where a comma begins the fraction. A number below a thousand stays a number. */
export function shortenLargeNumber(
  number: number,
  decimals = 1,
  suffixes: readonly string[] = bigNumberShorthand,
): string | number {
  const size = Math.abs(number)
  const step = suffixes.findLastIndex((_, position) => size >= 1000 ** (position + 1))
  if (step < 0) return number
  // Multiplied before it is divided, so that a tie is still one: 1250 is "1.3k".
  const rounded = Math.round((size * 10 ** decimals) / 1000 ** (step + 1)) / 10 ** decimals
  // Only a fraction differs between languages: "1000k" has no separator.
  const written = Number.isInteger(rounded) ? rounded : formatNumber(rounded)
  return `${number < 0 ? '-' : ''}${written}${suffixes[step]}`
}

/** 1234567 becomes "1,234,567", or "1.234.567" where a comma begins the fraction. */
export const formatNumber = (number: number) => getFormat(i18n.language).format(number)

/** Memoized: a format takes thirty times as long to make as to use, and a counter uses one with each tick. */
const getFormat = memoize(
  (language: string) =>
    new Intl.NumberFormat(language.replace('_', '-'), { maximumFractionDigits: 20 }),
)

/** The label that says "1st", "2nd" and so on; `t` takes the number as `count`. */
export function ordinalSuffix(number: number): Label {
  const isTeen = Math.floor(number / 10) % 10 === 1
  const forms = ['other', 'one', 'two', 'few'] as const
  const form = (!isTeen && forms[number % 10]) || 'other'
  return `translation:common.numbers.ordinalization.${form}`
}

/** The size of a file for the analytics: cut, not rounded, so 1999999 is "1.9MB". */
export function fileSize(
  bytes?: number | null,
  { withSuffix = false }: { withSuffix?: boolean } = { withSuffix: true },
) {
  if (bytes == null) return ''
  if (bytes < 1000) return '<1KB'
  if (bytes < 1_000_000) return `${Math.floor(bytes / 1000)}${withSuffix ? 'KB' : ''}`
  return `${(Math.floor(bytes / 100_000) / 10).toFixed(1)}${withSuffix ? 'MB' : ''}`
}
