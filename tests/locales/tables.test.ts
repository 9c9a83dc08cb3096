import { readFileSync } from 'node:fs'
import { formatDate } from '../../app/core/texts/dates'
import { VALID_LOCALES } from '../../app/core/texts/locales'
import { describeTexts, getValueNames, readTexts, target } from '../../locales/keys'

const english = readTexts('en_us')

test('the compiler knows the English table: if not, run `npm run texts`', () => {
  expect(readFileSync(target, 'utf8')).toBe(describeTexts())
})

describe.each(VALID_LOCALES)('%s', (locale) => {
  const texts = readTexts(locale.replace('-', '_'))
  const forms = new Intl.PluralRules(locale).resolvedOptions().pluralCategories
  const ending = new RegExp(`_(${forms.join('|')})$`)
  /** The English text that a text translates. A plural form may be of this language alone. */
  const getOriginal = (key: string) => english.get(key) ?? english.get(key.replace(ending, ''))

  test('has only texts that English has, with the same values', () => {
    for (const [key, text] of texts) {
      expect([key, getValueNames(text)]).toEqual([key, getValueNames(getOriginal(key) ?? '?{{}}')])
      expect([key, text.trim()]).not.toEqual([key, ''])
    }
  })

  test('has every text', () => {
    // Where a plain text serves all counts, the grammar decides which forms it has besides.
    const isForm = (key: string) => english.has(key.replace(/_one$/, '')) && key.endsWith('_one')
    expect([...english.keys()].filter((key) => !texts.has(key) && !isForm(key))).toEqual([])
  })

  test('has all plural forms of a text, or none', () => {
    // The plain text serves every other form, and counts such as "1.5k".
    const needed = forms.filter((form) => form === 'one' || form === 'few')
    const counting = [...texts].filter(([, text]) => text.includes('{{count}}'))
    for (const [key] of counting) {
      const present = needed.filter((form) => texts.has(`${key}_${form}`))
      if (present.length) expect([key, present]).toEqual([key, needed])
    }
  })

  test('has patterns that dates can be written with', () => {
    for (const [, pattern = ''] of [...texts.values()].join().matchAll(/{{date, (.+?)}}/g)) {
      expect(formatDate(new Date(), pattern)).not.toBe('')
    }
  })
})
