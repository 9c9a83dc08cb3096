import type { ComponentProps } from 'react'
import type { Refusals } from '../state/errors'
import { connectUploadErrors } from '../state/uploads/connectUploadErrors'
import { FormAlerts } from '../ui/alerts/FormAlerts'

/** More would cover the screen. */
const MAX_SHOWN = 3

type Props = Pick<ComponentProps<typeof FormAlerts>, 'displayInline' | 'style'> & {
  errors: Refusals
  clearError: (index: number) => void
}

/**
 * Why files were refused. Each note stays until it is closed. Of many notes, only the last ones are shown, with the
 * number of the others below: those can be closed together, or appear when there is room.
 */
export function UploadErrors({ errors, clearError, ...props }: Props) {
  const hidden = errors.length > MAX_SHOWN ? errors.length - MAX_SHOWN + 1 : 0
  const shown = errors.slice(hidden)
  const handleClear = (index: number) => {
    if (index < shown.length) return clearError(hidden + index)
    for (let earlier = hidden - 1; earlier >= 0; earlier--) clearError(earlier)
  }
  return (
    <FormAlerts
      {...props}
      errors={hidden ? [...shown, `+${hidden}`] : shown}
      clearError={handleClear}
    />
  )
}

export default connectUploadErrors(UploadErrors)
