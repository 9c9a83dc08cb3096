import type { EdgeInsets } from 'react-native-safe-area-context'

/** What the system's bars and the notch took of the window when the app started. `Insets` writes it, `device` reads it. */
export const firstInsets: { value?: EdgeInsets } = {}
