import { Spinner, type SpinnerProps } from './Spinner'
import { useIsLate } from './useIsLate'

/** Milliseconds after which code counts as lost: a browser itself may wait for minutes. */
const TIMEOUT = 30_000

/** The line is slow. Unlike a missing file this is no reason to reload the page, which may hold what somebody has typed. */
export class LateCode extends Error {}

/** Shown while code is fetched. When that takes too long, the error boundary around it offers another try. */
export function CodeSpinner(props: SpinnerProps) {
  if (useIsLate(TIMEOUT)) throw new LateCode('The code didn’t arrive in time')
  return <Spinner {...props} />
}
