import i18n, { t } from '../../app/core/texts/translation'
import { sayTo } from '../../app/stats/stories/sayTo'

test.each([
  ['en_us', 'monthlystats.intro.title', 'Hi!'],
  ['es_es', 'monthlystats.intro.title', '¡Hola!'],
  ['fr_fr', 'monthlystats.intro.title', 'Bonjour !'],
  ['ru_ru', 'monthlystats.leaderboard.title', 'Смотрите, чего вы достигли'],
  ['zh_cn', 'monthlystats.intro.title', '你好！'],
  ['zh_cn', 'yearinreview.upload_cta.title', '准备好迎接新的一年了吗？'],
  ['de_de', 'monthlystats.leaderboard.title', 'Schau, wie weit du gekommen bist'],
] as const)('in %s, %s says to someone without a name: "%s"', async (language, key, text) => {
  await i18n.changeLanguage(language)
  expect(sayTo({}, (name) => t(key, { name }))).toBe(text)
  expect(sayTo({ first_name: 'Maya' }, (name) => t(key, { name }))).toContain('Maya')
})
