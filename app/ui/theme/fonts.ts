import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium'
import { fontFamilies } from './typography'

/** The app's typeface, by the name that text styles use: for `useFonts` at the root. */
export const fonts = { [fontFamilies.body]: Inter_500Medium }
