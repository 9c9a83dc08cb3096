import type { LocaleSetting } from '../actions'
import { returnValidLocale, VALID_LOCALES } from './locales'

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

/** Saved settings may be damaged, and without a supported language no screen can be drawn. */
export function isLocaleSetting(value: unknown): value is LocaleSetting {
  const { fullCode, shortCode, fullCodeI18n }: Partial<LocaleSetting> = Object(value)
  if (!VALID_LOCALES.some((locale) => locale === fullCode)) return false
  const whole = toLocaleSetting(fullCode)
  return shortCode === whole.shortCode && fullCodeI18n === whole.fullCodeI18n
}
