import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium'
import { useFonts } from 'expo-font'
import { fontFamilies } from './typography'

/** Loads the app's typeface, by the name that text styles use. Texts are drawn again when it is there. */
export const useTypeface = () => void useFonts({ [fontFamilies.body]: Inter_500Medium })
