import type { LocaleSetting } from '../actions'
import { returnValidLocale } from './locales'

/** The setting that follows from a device's language. */
export function toLocaleSetting(code = 'en-us'): LocaleSetting {
  const fullCode = returnValidLocale(code)
  return {
    deviceCode: code.toLowerCase(),
    fullCode,
    shortCode: fullCode.slice(0, 2),
    fullCodeI18n: fullCode.replace('-', '_'),
    manuallySelected: false,
  }
}
