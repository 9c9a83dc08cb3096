import { StyleSheet } from 'react-native'
import { device } from '../../platform/device'
import { getModals } from '../theme/modals'
import { units } from '../theme/units'
import { useWindow } from '../theme/useWindow'
import { Glass } from './Glass'
import { Sheet } from './Sheet'
import type { SheetHandle, SheetProps } from './Sheet.types'

export type ModalProps = Omit<SheetProps, 'backdrop' | 'onClosed' | 'ref'> & {
  /**
   * Called each time that the sheet has closed, also when `isOpen` caused it: act on it only while your own flag
   * is still open.
   */
  onClose?: () => void
  /** Keeps people from what lies beneath. A press on it closes the sheet, and so does a step back. */
  backdrop?: boolean
  /** The content draws its own box, or several, and gets the full height for them. */
  customContents?: boolean
  getModal?: React.Ref<SheetHandle>
}

/** The sheet that prompts, menus and pickers come in. */
export function ModalView({
  onClose,
  backdrop = true,
  customContents = false,
  getModal,
  style,
  ...sheet
}: ModalProps) {
  const { isTablet } = useWindow()
  const { modalStyles } = useWindow(getModals)
  const isFull = customContents || sheet.isExpandable
  return (
    <Sheet
      {...sheet}
      ref={getModal}
      onClosed={onClose}
      backdrop={backdrop ? <Glass /> : undefined}
      style={[
        modalStyles.main,
        isFull ? [modalStyles.mainFull, styles.full] : [modalStyles.mainHeight, styles.standing],
        customContents ? styles.hollow : modalStyles.box,
        isTablet && (isFull ? styles.wide : [styles.wide, styles.short]),
        sheet.isExpandable && [modalStyles.mainExpanding, styles.foot],
        style,
      ]}
    />
  )
}

const styles = StyleSheet.create({
  full: { flexShrink: 1, height: '100%' },
  /** A touch between the boxes of the content goes through to the backdrop. */
  hollow: { pointerEvents: 'box-none' },
  standing: { flexShrink: 1, marginBottom: units.spacing + device.bottomInset },
  // A tablet or a desktop window has more room than a sheet can use.
  wide: { width: 560 },
  short: { minHeight: 0, height: 400 },
  // The sheet ends at the edge of the screen, so its lower corners are square.
  foot: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
})
