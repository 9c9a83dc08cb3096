import type { ReactNode } from 'react'
import type { EntryOrExitLayoutType, SharedValue } from 'react-native-reanimated'

export type SheetLayerProps = {
  /** Above everything on screen; else within the screen that the sheet belongs to. */
  coverScreen: boolean
  /** Whether a backdrop keeps people from what lies beneath. */
  isModal: boolean
  /** What screen readers call the sheet. Without it, a browser takes the sheet's first heading. */
  label?: string
  /** Whether the last touch has moved the sheet. */
  wasDragged: SharedValue<boolean>
  /** Someone goes back where no other listener hears of it. */
  onBack: () => void
  /** Someone without a finger on the sheet wants to see what is still below the edge of the screen. */
  onReveal: () => void
  children: ReactNode
}

export type Leaving = { sheet?: EntryOrExitLayoutType; backdrop?: EntryOrExitLayoutType }
