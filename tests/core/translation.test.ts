import { getLanguageName, returnValidLocale, VALID_LOCALES } from '../../app/core/texts/locales'
import i18n, { getTexts, isKey, isTranslationKey, t } from '../../app/core/texts/translation'

jest.useFakeTimers({ now: new Date('2026-03-04T12:00:00Z') })
jest.mock('../../locales/it_it', () => {
  throw new Error('no connection')
})
// Texts that this language lacks show in English.
jest.mock('../../locales/pt_br', () => ({ texts: { translation: {} } }))

const date = new Date('2026-03-01T23:30:00Z')

test.each<[language: string, text: string, write: () => string]>([
  ['en_us', 'Cancel', () => t('common.cancel')],
  ['en_us', '22nd', () => t('translation:common.numbers.ordinalization.two', { count: 22 })],
  ['en_us', '1 photo or video', () => t('discovery.collections.photo_video_count', { count: 1 })],
  [
    'en_us',
    'Results for “$t(common.next) {{x}} <b>”',
    () => t('search.header.title', { terms: '$t(common.next) {{x}} <b>' }),
  ],
  ['fr_fr', 'Annuler', () => t('common.cancel')],
  ['pt_br', 'Prize', () => t('challenge.prize')],
  ['pt_br', '1 contributor', () => t('challenge.joined_count', { count: 1 })],
  ['fr_fr', '1er', () => t('common.numbers.ordinalization.one', { count: 1 })],
  ['fr_fr', '21e', () => t('common.numbers.ordinalization.one', { count: 21 })],
  ['ru_ru', '21 подписчик', () => t('common.follower_other', { count: 21 })],
  ['ru_ru', '3 подписчика', () => t('common.follower_other', { count: 3 })],
  ['ru_ru', '5 подписчиков', () => t('common.follower_other', { count: 5 })],
  ['ru_ru', '1.5k подписчиков', () => t('common.follower_other', { count: '1.5k' })],
  ['en_us', '3 days ago', () => t('common.date_distance_in_words', { date })],
  ['de_de', 'vor 3 Tagen', () => t('common.date_distance_in_words', { date })],
  ['tr_tr', '3 gün önce', () => t('common.date_distance_now_strict', { date })],
  [
    'zh_cn',
    '2026年3月2日',
    () => t('common.date_day_month_year', { date: [date, 'Asia/Shanghai'] }),
  ],
  [
    'es_es',
    '1 de marzo de 2026',
    () => t('common.date_day_month_year', { date: [date, 'America/Lima'] }),
  ],
  ['pt_br', '', () => t('common.date_month_year', { date: new Date(Number.NaN) })],
])('in %s it says %p', async (language, text, write) => {
  await i18n.changeLanguage(language)
  expect(write()).toBe(text)
})

test('a zone that the device doesn’t know leaves the date in its own', async () => {
  await i18n.changeLanguage('en_us')
  const key = 'common.date_day_month_year_time'
  expect(t(key, { date: [date, 'Mars/Olympus'] })).toBe(t(key, { date }))
})

test('keys made of values from outside are looked up first', () => {
  const keys = [
    'posts.cta.default.title',
    'posts.cta.street.title',
    'posts.cta.constructor.name',
    'posts.cta',
  ]
  expect(keys.map(isKey)).toEqual([true, false, false, false])
  expect(getTexts('community.onboarding.default.screen_1.paragraphs')).toHaveLength(2)
  expect(getTexts('community.onboarding.street.screen_1.paragraphs')).toEqual([])
})

test('a language that can’t be loaded shows in English', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation()
  const changed = i18n.changeLanguage('it_it')
  await jest.runAllTimersAsync()
  await changed
  expect(t('common.cancel')).toBe('Cancel')
  expect(log).toHaveBeenCalledTimes(1)
})

test.each([
  [undefined, 'en-us'],
  ['en_GB', 'en-us'],
  ['de', 'de-de'],
  ['pt_PT', 'pt-br'],
  ['zh-Hant_TW', 'zh-cn'],
  ['fr_CA', 'fr-fr'],
  ['ja_JP', 'en-us'],
])('a device in %p gets %p', (code, locale) => expect(returnValidLocale(code)).toBe(locale))

test('labels are told from texts, and languages have their own names', () => {
  const labels = ['translation:common.media', 'Anna', undefined]
  expect(labels.map(isTranslationKey)).toEqual([true, false, false])
  expect(['ja-jp', 'xx'].map(getLanguageName)).toEqual(['日本語', 'English'])
  expect(VALID_LOCALES.map(getLanguageName)).not.toContain('English')
})
