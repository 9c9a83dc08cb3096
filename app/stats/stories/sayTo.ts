import { upperFirst } from 'es-toolkit'
import type { UserAttributes } from '../../core/api'

type Person = Partial<Pick<UserAttributes, 'first_name' | 'username'>>

/** Stands where a name would. */
const GAP = '\uFFFC'

/**
 * What a story says to the one it is about: `sayTo(attrs, (name) => t('…', { name }))`. Until the profile has come,
 * nobody knows a name: then the text goes without, and without the comma beside it.
 */
export function sayTo({ first_name, username }: Person, say: (name: string) => string) {
  const name = first_name || username
  if (name) return say(name)
  return upperFirst(say(GAP).replace(/^\uFFFC[,，]\s*|[,，]?\s?\uFFFC/, ''))
}
