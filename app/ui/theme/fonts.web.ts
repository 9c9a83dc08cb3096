import cyrillic from '@fontsource/inter/files/inter-cyrillic-500-normal.woff2'
import cyrillicBold from '@fontsource/inter/files/inter-cyrillic-700-normal.woff2'
import cyrillicExt from '@fontsource/inter/files/inter-cyrillic-ext-500-normal.woff2'
import greek from '@fontsource/inter/files/inter-greek-500-normal.woff2'
import greekExt from '@fontsource/inter/files/inter-greek-ext-500-normal.woff2'
import latin from '@fontsource/inter/files/inter-latin-500-normal.woff2'
import latinBold from '@fontsource/inter/files/inter-latin-700-normal.woff2'
import latinExt from '@fontsource/inter/files/inter-latin-ext-500-normal.woff2'
import latinExtBold from '@fontsource/inter/files/inter-latin-ext-700-normal.woff2'
import vietnamese from '@fontsource/inter/files/inter-vietnamese-500-normal.woff2'
import unicodeRanges from '@fontsource/inter/unicode.json'
import type * as phone from './fonts'
import { typefaceName } from './typography'

const faces = [
  [unicodeRanges.latin, latin],
  [unicodeRanges['latin-ext'], latinExt],
  [unicodeRanges.cyrillic, cyrillic],
  [unicodeRanges['cyrillic-ext'], cyrillicExt],
  [unicodeRanges.greek, greek],
  [unicodeRanges['greek-ext'], greekExt],
  [unicodeRanges.vietnamese, vietnamese],
  [unicodeRanges.latin, latinBold, '700'],
  [unicodeRanges['latin-ext'], latinExtBold, '700'],
  [unicodeRanges.cyrillic, cyrillicBold, '700'],
] as const

// One face for each alphabet and weight: the browser fetches those that a page shows, a tenth of the whole typeface.
export const addedFaces = faces.map(([unicodeRange, file, weight = '500']) => {
  const options = { unicodeRange, weight, display: 'swap' } as const
  const face = new FontFace(typefaceName, `url(${file})`, options)
  document.fonts.add(face)
  return { face, file }
})

/** Nothing is left to load: the page has its faces. */
export const useTypeface: typeof phone.useTypeface = () => {}
