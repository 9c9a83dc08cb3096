import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium'
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold'
import { useFonts } from 'expo-font'
import { iosBoldName, typefaceName } from './typography'

/** Loads the app's typeface on iPhones, by the names that text styles use. Texts are drawn again when it is there. */
export const useTypeface = () =>
  void useFonts({ [typefaceName]: Inter_500Medium, [iosBoldName]: Inter_700Bold })
