import {
  type Action,
  getMeetupUsers,
  MEETUPEVENTS_CHECKIN_FAIL,
  MEETUPEVENTS_CHECKIN_LOAD,
  MEETUPEVENTS_CHECKIN_SUBMIT,
  MEETUPEVENTS_INFO_LOAD,
  MEETUPEVENTS_INTEREST,
  MEETUPEVENTS_JOIN,
  MEETUPEVENTS_LEAVE,
  MEETUPEVENTS_TICKET_FAIL,
  MEETUPEVENTS_TICKET_GET,
  MEETUPEVENTS_TICKET_LOAD,
  USER_LOADED,
} from '../core/actions'
import { trackMeetup } from '../core/analytics/trackMeetup'
import type { Id, MeetupEvent, User } from '../core/api'
import { createAsk } from '../core/requests/ask'
import { anything, one } from '../core/requests/bodies'
import { alertFailure, type Failure } from '../core/requests/failure'
import { rejoinIfRefused, watchPerson } from '../core/requests/session'
import { path } from '../core/requests/template'
import { ofType, type Stream } from '../core/stream'
import { getMeetupEventById } from '../state/events/meetupEventDetails'
import { getCurrentUserId } from '../state/users/me'

export const API = '/api/v3/events/:id'

/** Lets people join and leave meetups, fetches their tickets, and checks those of others in. */
const meetupsStream: Stream = (actionStream, store, request) => {
  const { dispatch, getState } = store
  const ask = createAsk(store, request)

  /** Refetches the attendees after the user has joined or left them. */
  const readAttendees = (id: Id) => dispatch({ ...getMeetupUsers(id, 1), refetch: true })

  async function onJoin({ id, undo, onSuccess, onReject }: Action<typeof MEETUPEVENTS_JOIN>) {
    if (undo) return
    const takeBack = (failure: Failure) => {
      dispatch({ type: MEETUPEVENTS_LEAVE, id, undo: true })
      dispatch(alertFailure(failure))
      onReject?.()
      // The meetup asks again after the sign-in, as it does for any visitor who wanted to join.
      if (rejoinIfRefused(store, failure)) dispatch({ type: MEETUPEVENTS_INTEREST, id })
    }
    // With any answer but an error the user has joined, even if the meetup is missing in it.
    const read = (body: unknown) => ({ payload: one<MeetupEvent>(body) })
    const answer = await ask(path(`${API}/join`, { id }), { method: 'POST', read }, takeBack)
    if (!answer) return
    const { payload } = answer
    if (payload) dispatch({ type: MEETUPEVENTS_INFO_LOAD, id, payload })
    readAttendees(id)
    onSuccess?.()
  }

  async function onLeave({ id, undo, onSuccess, onReject }: Action<typeof MEETUPEVENTS_LEAVE>) {
    if (undo) return
    const ticket = getMeetupEventById(getState(), id)?.ticketImage
    const takeBack = (failure: Failure) => {
      dispatch({ type: MEETUPEVENTS_JOIN, id, undo: true })
      if (ticket) dispatch({ type: MEETUPEVENTS_TICKET_LOAD, id, payload: ticket })
      dispatch(alertFailure(failure))
      onReject?.()
    }
    const options = { method: 'DELETE', read: anything }
    if (!(await ask(path(`${API}/leave`, { id }), options, takeBack))) return
    readAttendees(id)
    onSuccess?.()
  }

  async function onGetTicket({ id }: Action<typeof MEETUPEVENTS_TICKET_GET>) {
    const isSamePerson = watchPerson(store)
    const response = await request(path(`${API}/ticket`, { id })).catch(() => null)
    const picture = response && isPicture(response) && (await toDataUrl(response).catch(() => null))
    // The user may have signed out or left the meetup meanwhile: such a ticket is worth nothing.
    if (!isSamePerson() || getMeetupEventById(getState(), id)?.joined === false) return
    if (picture) dispatch({ type: MEETUPEVENTS_TICKET_LOAD, id, payload: picture })
    // On a bad line the ticket that is held must do.
    else if (response?.status === 404) dispatch({ type: MEETUPEVENTS_TICKET_FAIL, id })
  }

  /** Tickets that the service is asked about: a second question would be refused, though the first was granted. */
  const pending = new Set<string>()

  async function onCheckIn({ id, body }: Action<typeof MEETUPEVENTS_CHECKIN_SUBMIT>) {
    const key = `${id} ${body.ticket_token}`
    if (pending.has(key)) return
    pending.add(key)
    await checkIn(id, body).finally(() => pending.delete(key))
  }

  async function checkIn(id: Id, body: { ticket_token: string }) {
    const address = path(`${API}/attendees/check_in`, { id })
    const getCheckIn = () => ({ id, ticket: body.ticket_token, checked_on: Date.now() })
    const refuse = (error = 'Unknown Error') => {
      const payload = { ...getCheckIn(), status: 'error', error } as const
      dispatch({ type: MEETUPEVENTS_CHECKIN_FAIL, id, payload })
      trackMeetup(id, 'checkin_err', { label: 'check-in-error' })
    }
    const answer = await ask(address, { method: 'POST', body }, ({ texts }) => refuse(texts[0]))
    if (!answer) return
    const user = one<User>(answer)?.data
    if (!user) return refuse('No response data')
    const payload = { ...getCheckIn(), status: 'checked_in', user_id: user.id } as const
    // The host is told the name.
    dispatch({ type: USER_LOADED, id: user.id, payload: user })
    dispatch({ type: MEETUPEVENTS_CHECKIN_LOAD, id, payload })
    trackMeetup(id, 'checkin', { label: 'check-in', property: getCurrentUserId(getState()) ?? '' })
  }

  actionStream.pipe(ofType(MEETUPEVENTS_JOIN)).subscribe(onJoin)
  actionStream.pipe(ofType(MEETUPEVENTS_LEAVE)).subscribe(onLeave)
  actionStream.pipe(ofType(MEETUPEVENTS_TICKET_GET)).subscribe(onGetTicket)
  actionStream.pipe(ofType(MEETUPEVENTS_CHECKIN_SUBMIT)).subscribe(onCheckIn)
}

/** A proxy on the way may answer with a page of its own. */
const isPicture = ({ status, headers }: Response) =>
  status === 200 && /^image\//i.test(headers.get('Content-Type') ?? '')

async function toDataUrl(response: Response) {
  const bytes = new Uint8Array(await response.arrayBuffer())
  const text = Array.from(bytes, (byte) => String.fromCharCode(byte)).join('')
  return `data:${response.headers.get('Content-Type')};base64,${btoa(text)}`
}

export default meetupsStream
