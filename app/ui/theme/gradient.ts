import { Platform } from 'react-native'

const property = Platform.OS === 'web' ? 'backgroundImage' : 'experimental_backgroundImage'

/** A gradient behind a view, such as "linear-gradient(to top, black, transparent)". To spread into other styles. */
export const gradient = (value: string) => ({ [property]: value })
