import { delay } from 'es-toolkit'
import {
  type Action,
  AUTH_OUT,
  getMeetups,
  MEETUPEVENTS_CHECKIN_SUBMIT,
  MEETUPEVENTS_JOIN,
  MEETUPEVENTS_LEAVE,
  MEETUPEVENTS_TICKET_GET,
} from '../../app/core/actions'
import { getActiveRouteName } from '../../app/core/navigation/state'
import { getCheckIns } from '../../app/state/events/meetupEventCheckIn'
import { getMeetupEventById } from '../../app/state/events/meetupEventDetails'
import { getUserById } from '../../app/state/users/users'
import { type Answer, startApp } from '../app'
import { page, meetup as sample, user } from '../state/samples'

const meetup = (joined: boolean) => sample('3', { joined, status: joined ? 'joined' : null })

const refused = Response.json({ error_messages: ['It is full.'] }, { status: 403 })
const ticket = new Response('PNG', { headers: { 'Content-Type': 'image/png' } })
const picture = 'data:image/png;base64,UE5H'

const join: Action = { type: MEETUPEVENTS_JOIN, id: '3' }
const leave: Action = { type: MEETUPEVENTS_LEAVE, id: '3' }
const checkIn: Action = {
  type: MEETUPEVENTS_CHECKIN_SUBMIT,
  id: '3',
  body: { ticket_token: 'x' },
}

async function open(joined: boolean, answer: Answer, getTicket: () => Answer = () => ticket) {
  const app = startApp({
    answer: (request) => {
      if (request.includes('/upcoming')) return page([meetup(joined)])
      return request.endsWith('/ticket') ? getTicket() : answer
    },
    token: 'a',
  })
  app.dispatch(getMeetups())
  await app.settle()
  app.dispatch({ type: MEETUPEVENTS_TICKET_GET, id: '3' })
  await app.settle()
  return app
}

test.each<[string, boolean, Action, Answer, boolean, number]>([
  ['a join', false, join, { data: meetup(true) }, true, 0],
  ['a join without a word', false, join, new Response('OK'), true, 0],
  ['a refused join', false, join, refused, false, 1],
  ['a lost join', false, join, 'no connection', false, 1],
  ['a leave', true, leave, 204, false, 0],
  ['a leave without a word', true, leave, new Response(''), false, 0],
  ['a refused leave', true, leave, refused, true, 1],
  ['a lost leave', true, leave, 'no connection', true, 1],
])(
  '%s shows at once, and as it is in the end',
  async (_, before, change, answer, after, alerts) => {
    const app = await open(before, answer)
    const isJoined = () => getMeetupEventById(app.getState(), '3')?.joined
    const told: string[] = []
    const onSuccess = () => void told.push('taken')
    const onReject = () => void told.push('refused')
    app.dispatch({ ...change, onSuccess, onReject })
    expect([isJoined(), told]).toEqual([!before, []])
    await app.settle()
    expect(told).toEqual([before === after ? 'refused' : 'taken'])
    expect(isJoined()).toBe(after)
    expect(app.getState().alerts.global).toHaveLength(alerts)
    const hasAsked = app.requests.some((request) => request.includes('/attendees'))
    expect(hasAsked).toBe(before !== after)
    // Who stays keeps the ticket.
    if (before)
      expect(getMeetupEventById(app.getState(), '3')?.ticketImage).toBe(after ? picture : null)
  },
)

test.each([
  { change: join, before: false, wanted: '3' },
  { change: leave, before: true, wanted: null },
  { change: checkIn, before: false, wanted: null },
])('a session that has ended leads to the sign-in, and back: $wanted', async (row) => {
  const who = Response.json({ error_messages: ['Who are you?'] }, { status: 401 })
  const app = await open(row.before, who)
  app.dispatch(row.change)
  await app.settle()
  const { auth, me, nav } = app.getState()
  expect([auth, getActiveRouteName(nav)]).toEqual([null, 'Signup'])
  expect(me.meetupInterest ?? null).toBe(row.wanted)
  expect(nav.wayBack).toBeTruthy()
})

test('a refusal that comes after the sign-out joins nobody', async () => {
  const app = await open(true, refused)
  app.dispatch(leave)
  app.dispatch({ type: AUTH_OUT, noReq: true })
  await app.settle()
  expect(getMeetupEventById(app.getState(), '3')?.joined).toBe(false)
  expect(app.getState().alerts.global).toEqual([])
})

test.each<[Answer, string | null]>([
  [404, null],
  [503, picture],
  ['no connection', picture],
  [new Response('<html>', { headers: { 'Content-Type': 'text/html' } }), picture],
])('a ticket is kept until the service says that there is none: %j', async (answer, kept) => {
  const answers = [ticket, answer]
  const app = await open(true, 204, () => answers.shift() ?? 404)
  app.dispatch({ type: MEETUPEVENTS_TICKET_GET, id: '3' })
  await app.settle()
  expect(getMeetupEventById(app.getState(), '3')?.ticketImage).toBe(kept)
})

test('a ticket that comes after its owner has left is not kept', async () => {
  const app = await open(true, 204)
  app.dispatch({ type: MEETUPEVENTS_TICKET_GET, id: '3' })
  app.dispatch(leave)
  await app.settle()
  expect(getMeetupEventById(app.getState(), '3')?.ticketImage).toBe(null)
})

test.each<[Answer, object]>([
  [{ data: user('9') }, { status: 'checked_in', user_id: '9' }],
  [refused, { status: 'error', error: 'It is full.' }],
  [{}, { status: 'error', error: 'No response data' }],
  ['no connection', { status: 'error', error: 'Sorry, something went wrong. Please try again.' }],
])('the host is told what a ticket is worth: %j', async (answer, result) => {
  const app = await open(false, answer)
  app.dispatch(checkIn)
  await app.settle()
  expect(getCheckIns(app.getState(), '3')).toMatchObject({ x: { ticket: 'x', ...result } })
  expect(!!getUserById(app.getState(), '9')).toBe('user_id' in result)
})

const refresh = { ...getMeetups(), refetch: true } as const
test.each([
  ['before', [refresh, join]],
  ['during', [join, refresh]],
])('a join outlasts a list that was asked for %s it, and comes after it', async (_, steps) => {
  const answer = async (request: string) => {
    await delay(request.startsWith('POST') ? 1000 : 2000)
    return page([meetup(false)])
  }
  const app = startApp({ answer, token: 'a' })
  app.dispatch(getMeetups())
  await app.settle(3000)
  for (const step of steps) app.dispatch(step)
  await app.settle(3000)
  expect(getMeetupEventById(app.getState(), '3')?.joined).toBe(true)
})
