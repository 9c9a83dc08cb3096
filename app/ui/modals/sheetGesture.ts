import { createContext } from 'react'
import type { PanGesture } from 'react-native-gesture-handler'

/** The gesture that drags the sheet around a component, for gestures that must get along with it. Browsers have none. */
export const SheetGesture = createContext<PanGesture | undefined>(undefined)
