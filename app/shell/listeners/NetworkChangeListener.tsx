import { MobileDataWarning } from './MobileDataWarning'
import { useConnectionReports } from './useConnectionReports'

export function NetworkChangeListener() {
  useConnectionReports()
  return <MobileDataWarning />
}
