import type { Locale as DateWords } from 'date-fns'
import { memoize } from 'es-toolkit'
import { type BackendModule, createInstance, type FormatterModule, type ResourceKey } from 'i18next'
import { useSyncExternalStore } from 'react'
import english from '../../../locales/en_us/strings.yml'
import type { Texts } from '../../../locales/texts'
import { setPageLanguage } from '../../platform/pageLanguage'
import { formatDate, type Moment } from './dates'
import type { Locale } from './locales'
import './plurals'

export type Key = keyof Texts
/**
 * For fields that hold either a key or a plain text, such as a person's name. `t` demands no values for it, so it also
 * fits a key that is known only at runtime.
 */
export type Label = `translation:${Key}`

type Value<Name> = Name extends 'count'
  ? number | string
  : Name extends 'date'
    ? Moment
    : string | number
type Values<K extends Key> = { readonly [Name in Texts[K]]: Value<Name> }
type Others = { readonly [name: string]: unknown }

/** Gives the text of a key, with its values filled in. */
export type Translate = {
  <K extends Key>(
    key: K,
    ...values: [Texts[K]] extends [never] ? [values?: Others] : [values: Values<K> & Others]
  ): string
  (label: Label, values?: Others): string
}

export const isTranslationKey = (text?: string | null): text is Label =>
  text?.startsWith('translation:') ?? false

/** English ships with the app. Each other language is lazy: it comes when it is chosen, with its words for dates. */
const languages = new Map<string, () => Promise<Language>>(
  Object.entries({
    'fr-fr': () => import('../../../locales/fr_fr'),
    'pt-br': () => import('../../../locales/pt_br'),
    'es-es': () => import('../../../locales/es_es'),
    'de-de': () => import('../../../locales/de_de'),
    'it-it': () => import('../../../locales/it_it'),
    'zh-cn': () => import('../../../locales/zh_cn'),
    'tr-tr': () => import('../../../locales/tr_tr'),
    'ru-ru': () => import('../../../locales/ru_ru'),
  } satisfies Record<Exclude<Locale, 'en-us'>, unknown>),
)
type Language = { texts: { translation: ResourceKey }; dateWords: DateWords }

const dateWords = new Map<string, DateWords>()

const tables: BackendModule = {
  type: 'backend',
  callbackApi: true,
  init() {},
  read(name, _namespace, done) {
    const language = languages.get(name.replace('_', '-'))
    if (!language) return done('unknown language', null)
    language().then(
      ({ texts, dateWords: words }) => {
        dateWords.set(name, words)
        done(null, texts.translation)
      },
      // `true` asks for another try: a browser may have lost its connection.
      (error) => done(error, true),
    )
  },
}

const dates: FormatterModule = {
  type: 'formatter',
  init() {},
  add() {},
  addCached() {},
  format: (value, pattern = '', language = '') =>
    formatDate(value, pattern, dateWords.get(language)),
}

type Translation = {
  t: Translate
  /** The name of a table, such as "fr_fr". */
  readonly language: string
  changeLanguage: (language: string) => Promise<unknown>
}

const instance = createInstance()
instance.use(tables).use(dates)
instance.on('failedLoading', (language, _namespace, error) =>
  console.error(`The texts for ${language} did not load:`, error),
)
instance.on('languageChanged', (language) => setPageLanguage(language.replace('_', '-')))
instance.init({
  initAsync: false,
  fallbackLng: 'en_us',
  load: 'currentOnly',
  resources: { en_us: english },
  partialBundledLanguages: true,
  interpolation: { escapeValue: false },
})

const i18n: Translation = instance
export default i18n
export const { t } = i18n

/** By the rules of the language: Turkish has capitals of its own. */
export const toCapitals = (text: string) => text.toLocaleUpperCase(i18n.language.replace('_', '-'))

/** Whether there is a text for a key that is made of a value from outside. */
export const isKey = (key: string): key is Key => instance.exists(key, { returnObjects: false })

/** All texts whose keys begin with `group` and a point, in their order. */
export function getTexts(group: string): string[] {
  const texts = instance.t(group, { returnObjects: true, defaultValue: {} })
  return Object.values(texts)
}

function subscribe(redraw: () => void) {
  instance.on('languageChanged', redraw)
  return () => instance.off('languageChanged', redraw)
}

const getTranslate = memoize((language: string): Translate => instance.getFixedT(language))

/** Gives a component `t`, and draws it again when another language has arrived. */
export function useTranslation(): Translate {
  const language = useSyncExternalStore(subscribe, () => i18n.language)
  return getTranslate(language)
}
