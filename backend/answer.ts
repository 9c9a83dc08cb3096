/** What a call returns, unless it is plain JSON (status 200) or nothing (204). */
export class Answer {
  constructor(
    readonly status: number,
    readonly content?: Content,
    readonly headers: Readonly<Record<string, string>> = {},
  ) {}
}

export type Content =
  { json: unknown } | { type: string; bytes: Buffer } | { type: string; file: string }

/** Thrown wherever a call can't go on. The texts are whole sentences for the user. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly fields?: Readonly<Record<string, readonly string[]>>,
  ) {
    super(message)
  }

  toAnswer() {
    const { status, message, fields } = this
    return new Answer(status, {
      // The app shows `message` for the check-in of tickets, and the list for everything else.
      json: { error_messages: [message], message, ...(fields && { errors: fields }) },
    })
  }
}

export const created = (json: object) => new Answer(201, { json })
export const notFound = () => new Refusal(404, 'This page does not exist.')
export const forbidden = () => new Refusal(403, 'You are not allowed to do this.')
export const invalid = (message: string, fields?: Record<string, string[]>) =>
  new Refusal(422, message, fields)
