import { Platform } from 'react-native'
import { type PickedFile, refreshMe, UPLOAD_CANCEL_WAITING, UPLOAD_FAIL } from '../../core/actions'
import type { UploadTarget } from '../../core/api'
import { accepted } from '../../core/requests/bodies'
import { Failure } from '../../core/requests/failure'
import type { Request } from '../../core/requests/request'
import type { StoreHandle } from '../../core/store'
import { type ActionStream, ofType } from '../../core/stream'
import { t } from '../../core/texts/translation'
import { createRetry } from './retry'

export const API = '/api/v2/uploads/url'

/** Asks the service once where files may be sent. */
export const createAskForTargets =
  (store: StoreHandle, request: Request) => (files: readonly PickedFile[]) => {
    // How many uploads are left today may have changed.
    store.dispatch(refreshMe())
    const file_types = files.map(({ mime }) => mime.replace(/^(image|video)\//, ''))
    const body = { context: Platform.OS, file_types }
    const read = (answer: unknown) => {
      const targets = accepted<UploadTarget[]>(answer)
      const isUsable = Array.isArray(targets) && targets.every(isTarget)
      return isUsable && targets.length === files.length ? targets : undefined
    }
    return request.json(API, { method: 'POST', body, read })
  }

/**
 * Asks for the targets of files that were just chosen. Returns undefined when they were given up meanwhile. When the
 * service names no targets, the user is told why.
 */
export function createGetTargets(
  actionStream: ActionStream,
  store: StoreHandle,
  askForTargets: ReturnType<typeof createAskForTargets>,
) {
  const retry = createRetry(actionStream, store)
  /** Grows when the files that wait are given up. */
  let round = 0
  actionStream.pipe(ofType(UPLOAD_CANCEL_WAITING)).subscribe(() => {
    round++
  })

  return async (files: readonly PickedFile[]) => {
    const asked = round
    const targets = await retry(() => askForTargets(files), {
      isWanted: () => asked === round,
      onFail: (failure) => !isRefusal(failure),
    })
    if (targets instanceof Failure) {
      const payload = getTexts(targets)
      const meta = { errorMessage: payload.join(','), errorStatus: targets.status }
      store.dispatch({ type: UPLOAD_FAIL, payload, meta })
    }
    return targets
  }
}

const isTarget = (target: Partial<UploadTarget> | null) =>
  target?.upload_url && target.fields && target.medium_id

/** Some refusals come with the status of a success. */
export const isRefusal = ({ status, mayPass, isExplained }: Failure) =>
  !mayPass && (status >= 400 || isExplained)

function getTexts(failure: Failure) {
  const { texts, status } = failure
  if (isRefusal(failure)) return texts
  const reason = status ? `${t('streams.upload.connectivity')} ${status}` : texts.join(' ')
  return [`[All Uploads]: ${reason}`]
}
