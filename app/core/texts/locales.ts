export const VALID_LOCALES = [
  'en-us',
  'fr-fr',
  'pt-br',
  'es-es',
  'de-de',
  'it-it',
  'zh-cn',
  'tr-tr',
  'ru-ru',
] as const

export type Locale = (typeof VALID_LOCALES)[number]

/** The supported locale that serves any device's or user's locale code best. */
export function returnValidLocale(code?: string | null): Locale {
  const wanted = code?.replace('_', '-').toLowerCase()
  const sameLanguage = (locale: string) => locale.slice(0, 2) === wanted?.slice(0, 2)
  return (
    VALID_LOCALES.find((locale) => locale === wanted) ?? VALID_LOCALES.find(sameLanguage) ?? 'en-us'
  )
}

const names = new Map([
  ['en-us', 'US English'],
  ['pt-br', 'Português'],
  ['es-es', 'Español'],
  ['ca-es', 'Català'],
  ['de-de', 'Deutsch'],
  ['it-it', 'Italiano'],
  ['fr-fr', 'Français'],
  ['sv-se', 'Svenska'],
  ['id-id', 'Bahasa Indonesia'],
  ['pl-pl', 'Polski'],
  ['ja-jp', '日本語'],
  ['zh-tw', '繁體中文'],
  ['zh-cn', '简体中文'],
  ['ko-kr', '한국어'],
  ['th-th', 'ภาษาไทย'],
  ['nl-nl', 'Nederlands'],
  ['hu-hu', 'Magyar'],
  ['vi-vn', 'Tiếng Việt'],
  ['cs-cz', 'Čeština'],
  ['da-dk', 'Dansk'],
  ['fi-fi', 'Suomi'],
  ['uk-ua', 'Українська'],
  ['el-gr', 'Ελληνικά'],
  ['ro-ro', 'Română'],
  ['nb-no', 'Norsk'],
  ['sk-sk', 'Slovenčina'],
  ['tr-tr', 'Türkçe'],
  ['ru-ru', 'Русский'],
])

/** What speakers of a language call it. */
export const getLanguageName = (code: string) => names.get(code) ?? 'English'
