import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { SETTINGS_CHANGE } from '../../core/actions'
import { toLocaleSetting } from '../../core/texts/localeSetting'
import i18n from '../../core/texts/translation'
import { getDeviceLocale } from '../../platform/locale'
import type { AppState } from '../../state'

/** Follows the device's language, unless the user has chosen another one, and switches the texts to it. */
export function LocaleListener() {
  const dispatch = useDispatch()
  const { locale, settingsReady } = useSelector((state: AppState) => state.settings)

  useEffect(() => {
    if (!settingsReady) return
    const code = getDeviceLocale()
    const hasMoved = code && !locale?.manuallySelected && code.toLowerCase() !== locale?.deviceCode
    if (!locale || hasMoved) {
      dispatch({ type: SETTINGS_CHANGE, field: 'locale', value: toLocaleSetting(code) })
    } else if (locale.fullCodeI18n !== i18n.language) {
      i18n.changeLanguage(locale.fullCodeI18n)
    }
  }, [settingsReady, locale, dispatch])

  return null
}
