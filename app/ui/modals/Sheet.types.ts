import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { SharedNumber } from '../scrolling/sharedNumber'
import type { Manner } from './stops'

/** The content of a sheet that scrolls: the same finger first moves the sheet up, then the content. */
export type SheetScroll = {
  offset: SharedNumber
  scrollTo: (place: { y?: number; animated?: boolean }) => void
}

export type SheetMotion = Manner & {
  isOpen: boolean
  /** Called after each closing, whoever caused it. */
  onClosed: () => void
  scroll?: SheetScroll
}

export type SheetHandle = { close: () => void }

export type SheetProps = SheetMotion & {
  /** Only the owner can close the sheet, for example while a request is pending that can't be undone. */
  isHeld?: boolean
  /** Lies behind the sheet. A press on it closes the sheet, and so does a step back. */
  backdrop?: ReactNode
  /** Above everything on screen; else within the screen that the sheet belongs to. */
  coverScreen?: boolean
  /** What screen readers call the sheet. Without it, a browser takes the sheet's first heading. */
  label?: string
  ref?: React.Ref<SheetHandle>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

export type SheetLayerProps = Pick<SheetProps, 'coverScreen' | 'label' | 'children'> & {
  /** Whether a backdrop keeps people from what lies beneath. */
  isModal: boolean
  /** Called for a step back that only this layer notices, such as Escape or Android's back button. */
  onBack: () => void
}
