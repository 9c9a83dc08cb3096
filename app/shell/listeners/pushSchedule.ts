/** The app asks for push messages at most this many times. */
export const LAST_REQUEST = 3

const WEEK = 7 * 24 * 60 * 60 * 1000

/** Each time that the question is put off, the next pause is a week longer. */
export function isRequestDue(shownCount: number, dateShown?: string | null) {
  if (shownCount >= LAST_REQUEST) return false
  const pause = Date.now() - Date.parse(dateShown ?? '')
  return Number.isNaN(pause) || pause >= (shownCount + 1) * WEEK
}
