import type { EdgeInsets } from 'react-native-safe-area-context'

/** The safe area insets when the app started. `Insets` writes them, `device` reads them. */
export const firstInsets: { value?: EdgeInsets } = {}
