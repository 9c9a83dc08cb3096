import { getTexts, isKey, type Translate } from '../../core/texts/translation'

/** The keys of a text of the welcome: some communities have their own. */
const getKeys = (slug: string, name: string) =>
  [slug, 'default'].map((community) => `community.onboarding.${community}.${name}`)

/** The text `name` of the welcome, such as "screen_1.title". Empty if there is none. */
export function getText(t: Translate, slug: string, name: string) {
  const key = getKeys(slug, name).find(isKey)
  return key ? t(`translation:${key}`) : ''
}

export const getParagraphs = (slug: string, page: number) =>
  getKeys(slug, `screen_${page}.paragraphs`)
    .map(getTexts)
    .find((texts) => texts.length > 0) ?? []
