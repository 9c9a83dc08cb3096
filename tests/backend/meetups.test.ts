/*
 * Follows a ticket from joining a meetup to checking in or leaving. The newcomer joins and leaves
 * through the public API, while a control call lists the tickets of a meetup so that the host can
 * check them in. Steps build on each other within a test, and the reset after each one gives back
 * the tickets that were used or ended.
 */
import { MAYA, NEW, startService } from './service'

const HOST = 'host@example.com'
const { ask, list, reset } = startService()
afterEach(reset)

const meetup = async (id: string, as?: string) =>
  (await ask(`GET /api/v3/events/${id}`, as)).json.data
const attendees = async (id: string) =>
  (await list(`/api/v3/events/${id}/attendees`)).map((user) => user.id)

test('joining gives a place and a ticket, leaving takes both', async () => {
  const ticket = (id = '301') => ask(`GET /api/v3/events/${id}/ticket`, NEW)
  expect([(await ticket()).status, (await meetup('301', NEW)).attributes.status]).toEqual([
    404,
    null,
  ])

  const { json } = await ask('POST /api/v3/events/301/join', NEW)
  expect(json.data.attributes).toMatchObject({ status: 'joined', joined: true })
  expect((await meetup('301')).attributes).toMatchObject({ status: null, joined: false })
  // The latest guest heads the list, so user 3 must be the first entry and not merely somewhere in
  // it.
  expect((await attendees('301'))[0]).toBe('3')
  const { status, headers } = await ticket()
  expect([status, headers.get('content-type')]).toEqual([200, 'image/png'])

  expect((await ask('DELETE /api/v3/events/301/leave', NEW)).status).toBe(204)
  // Having left is not the same as never having joined: the status becomes "canceled" and does not
  // return to null.
  expect((await meetup('301', NEW)).attributes).toMatchObject({ status: 'canceled', joined: false })
  expect(await attendees('301')).not.toContain('3')
  expect((await ticket()).status).toBe(404)

  await ask('POST /api/v3/events/303/join', NEW)
  // Joining does not always bring a ticket: meetup 303 accepts the call, yet there is none to
  // fetch.
  expect((await ticket('303')).status).toBe(404)
})

test('a ticket is checked in once, by the host of its meetup', async () => {
  const tickets = async (id: string) =>
    (await ask(`GET /stand-in/tickets?event_id=${id}`)).json as {
      user_id: string
      status: string
      ticket: string
    }[]
  const waiting = (await tickets('301')).filter(({ status }) => status === 'joined')
  // A real ticket, but for meetup 302. It must be as worthless at 301 as an empty text, with the
  // same message.
  const other = (await tickets('302')).find(({ user_id }) => user_id === '1')
  expect([waiting.length, (await meetup('301', HOST)).meta.policy.check_in_user]).toEqual([2, true])

  const checkIn = async (text = '', as = HOST) => {
    // The server gets the bare token. The prefix is removed only in this exact spelling, and a
    // text without it passes unchanged.
    const ticket_token = text.replace('ombrixapp://event_ticket/', '')
    const path = '/api/v3/events/301/attendees/check_in'
    const { status, json } = await ask(`POST ${path}`, as, { ticket_token })
    return [status, json.data?.id ?? json.message]
  }
  const [guest] = waiting
  // The refused attempt comes first because it must not use the ticket up. The host's check-in
  // right after it still succeeds.
  expect(await checkIn(guest?.ticket, MAYA)).toEqual([403, 'You are not a host of this event.'])
  // Upper case would hide the prefix from `checkIn`, so all up to the last slash is cut here. What
  // remains is the token in capitals, which must work as well.
  expect(await checkIn(guest?.ticket.toUpperCase().replace(/^.*\//, ''))).toEqual([
    200,
    guest?.user_id,
  ])
  expect(await checkIn(guest?.ticket)).toEqual([422, 'This ticket was already checked in.'])
  expect(await checkIn(other?.ticket)).toEqual([404, 'This ticket is not valid.'])
  expect(await checkIn('')).toEqual([404, 'This ticket is not valid.'])
  const after = (await tickets('301')).find(({ user_id }) => user_id === guest?.user_id)
  expect(after?.status).toBe('checked_in')
})

test('a ticket ends when its owner leaves, also after joining again', async () => {
  const mine = async () =>
    (await ask('GET /stand-in/tickets?event_id=301')).json.find(
      (entry: { user_id: string }) => entry.user_id === '3',
    ).ticket
  await ask('POST /api/v3/events/301/join', NEW)
  const first = await mine()
  await ask('POST /api/v3/events/301/join', NEW)
  // Joining again without leaving keeps the ticket. Only leaving ends it, and the next join then
  // brings a different one.
  expect(await mine()).toBe(first)
  await ask('DELETE /api/v3/events/301/leave', NEW)
  await ask('POST /api/v3/events/301/join', NEW)
  expect(await mine()).not.toBe(first)
})
