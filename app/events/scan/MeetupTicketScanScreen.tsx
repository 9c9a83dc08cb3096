import { useEffect, useState } from 'react'
import type { ScreenProps } from '../../core/navigation/screen'
import { askForCamera, type CameraAccess } from '../../platform/QrCamera'
import { CameraProblem } from './CameraProblem'
import { ScanFrame } from './ScanFrame'
import { TicketScanner } from './TicketScanner'

/** Where the host of a meetup scans the tickets of its guests. */
export default function MeetupTicketScanScreen({ route: { params } }: ScreenProps) {
  const id = String(params?.['id'] ?? '')
  const [access, setAccess] = useState<CameraAccess>()
  const ask = () => void askForCamera().then(setAccess, () => setAccess('missing'))
  useEffect(ask, [])
  return (
    <ScanFrame>
      {access === 'granted' ? (
        <TicketScanner id={id} onCameraFail={setAccess} />
      ) : (
        access && <CameraProblem access={access} onRetry={ask} />
      )}
    </ScanFrame>
  )
}
