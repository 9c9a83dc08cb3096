import { upperFirst } from 'es-toolkit'
import type { UserAttributes } from '../../core/api'

type Person = Partial<Pick<UserAttributes, 'first_name' | 'username'>>

/** A placeholder for the name. */
const GAP = '\uFFFC'

/**
 * A text that addresses the user by name: `sayTo(attrs, (name) => t('…', { name }))`. Until the profile has loaded, the
 * text leaves out the name, and the comma beside it.
 */
export function sayTo({ first_name, username }: Person, say: (name: string) => string) {
  const name = first_name || username
  if (name) return say(name)
  return upperFirst(say(GAP).replace(/^\uFFFC[,，]\s*|[,，]?\s?\uFFFC/, ''))
}
