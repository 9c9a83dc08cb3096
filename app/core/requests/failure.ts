import { isString } from 'es-toolkit'
import { ALERT_ERROR, DEFAULT_ERROR_TIMEOUT, type FormError } from '../actions'
import type { ErrorBody } from '../api'
import { t } from '../texts/translation'

/** Why a call to the API has no result. */
export class Failure {
  readonly error: FormError
  /** The service itself has said why. */
  readonly isExplained: boolean

  constructor(
    body: ErrorBody = {},
    /** Of the answer; 0 when none came. */
    readonly status = 0,
    /** The service no longer accepts the session that the app has now. */
    readonly noAuth = false,
  ) {
    const { error_messages, error, message } = body
    const texts = [error_messages ?? error ?? message].flat().filter(isString)
    this.isExplained = texts.length > 0
    this.error = {
      ...body,
      error_messages: texts.length ? texts : [t('streams.search.sorry_error')],
    }
  }

  /** The service was to blame: the same request may succeed later. */
  get mayPass() {
    return this.status === 408 || this.status >= 500
  }
}

/** Tells the user why something was refused. */
export const alertFailure = ({ error }: Failure) =>
  ({
    type: ALERT_ERROR,
    section: 'global',
    payload: error.error_messages,
    timeout: DEFAULT_ERROR_TIMEOUT,
  }) as const
