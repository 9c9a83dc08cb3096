import { getLocales } from 'expo-localization'

/** The language that the device is set to, such as "pt-BR". */
export const getDeviceLocale = (): string | undefined => getLocales()[0]?.languageTag
