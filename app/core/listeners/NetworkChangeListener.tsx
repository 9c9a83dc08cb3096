/*
 * Keeps the connection-report hook running while it is mounted, and draws nothing.
 */
import { useConnectionReports } from './useConnectionReports'

export function NetworkChangeListener() {
  useConnectionReports()
  return null
}
