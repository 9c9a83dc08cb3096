import { isString, mapValues } from 'es-toolkit'
import { ALERT_ERROR, DEFAULT_ERROR_TIMEOUT, type FormError } from '../actions'
import type { ErrorBody } from '../api'
import { t } from '../texts/translation'
import { isRecord } from './bodies'

/** Why a call to the API has no result. */
export class Failure {
  /** For the form that sent the request. All messages may be about single fields: then `error_messages` is empty. */
  readonly error: FormError
  /** The service itself has said why. */
  readonly isExplained: boolean

  constructor(
    body: unknown = {},
    /** The HTTP status; 0 when no answer came. */
    readonly status = 0,
    /** The service no longer accepts the session that the app has now. */
    readonly noAuth = false,
  ) {
    const answer: ErrorBody = isRecord(body) ? body : {}
    const { error_messages, error, message, errors: fields } = answer
    const errors = mapValues(isRecord(fields) ? fields : {}, toTexts)
    const texts = toTexts(error_messages ?? error ?? message ?? fields)
    this.isExplained = texts.length > 0 || Object.values(errors).some(({ length }) => length > 0)
    this.error = { errors, error_messages: this.isExplained ? texts : [getApology()] }
  }

  /** There is no such record, or none any more. */
  get isGone() {
    return this.status === 404
  }

  /** For everything but forms: whole sentences, at least one. */
  get texts(): readonly string[] {
    const { error_messages } = this.error
    return error_messages.length ? error_messages : [getApology()]
  }

  /** A timeout or a server error: the same request may succeed later. */
  get mayPass() {
    return this.status === 408 || this.status >= 500
  }
}

const getApology = () => t('streams.search.sorry_error')

/** One text may come without a list around it. */
const toTexts = (texts: unknown) => [texts].flat().filter(isString)

/** Tells the user why something was refused. */
export const alertFailure = ({ texts }: Failure) =>
  ({
    type: ALERT_ERROR,
    section: 'global',
    payload: texts,
    timeout: DEFAULT_ERROR_TIMEOUT,
  }) as const
