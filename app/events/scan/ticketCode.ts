const PREFIX = 'ombrixapp://event_ticket/'
const TOKEN = /^[\da-f]{8}-[\da-f]{4}-[1-5][\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/i

/** The token in a ticket's QR code, for the service to check; `undefined` for any other code. */
export function extractTicketToken(text: string) {
  const token = text.slice(PREFIX.length)
  return text.startsWith(PREFIX) && TOKEN.test(token) ? token : undefined
}
