import { isIP } from 'node:net'
import { mapValues } from 'es-toolkit'
import type { Id } from '../../app/core/api'
import { comment, follow, like, react } from '../acts'
import { forbidden, invalid } from '../answer'
import { type Call, type Handler, type Routes, text, texts } from '../call'
import { findMeetup } from '../calls/meetups'
import { ticketText } from '../records/meetup'
import { reset } from '../service'
import { attendeesOf } from '../world/meetup'

const calls: Routes = {
  'POST /stand-in/faults': ({ service, body }) => ({ id: service.faults.add(body) }),
  'GET /stand-in/faults': ({ service }) => service.faults.list(),
  'DELETE /stand-in/faults': ({ service }) => service.faults.clear(),
  'POST /stand-in/reset': ({ service }) => reset(service),
  'POST /stand-in/end-sign-ins': endSignIns,
  'POST /stand-in/maintenance': ({ service, body }) => {
    service.maintenance = body['on'] === true
  },
  'POST /stand-in/approve': ({ world, body }) => {
    for (const medium of findAll(world.media, body['ids'])) {
      medium.approvedAt = Math.min(medium.approvedAt, Date.now())
    }
  },
  'POST /stand-in/confirm': ({ world, body }) => {
    for (const user of findAll(world.users, body['ids'])) {
      user.confirmedAt = Math.min(user.confirmedAt, Date.now())
      user.email = user.unconfirmedEmail ?? user.email
      user.unconfirmedEmail = undefined
    }
  },
  'POST /stand-in/act': act,
  // To check people in without a second phone.
  'GET /stand-in/tickets': (call) =>
    attendeesOf(call.world, findMeetup(call, call.query.get('event_id') ?? '')).map(
      ({ userId, status, ticket }) => ({
        user_id: userId,
        status,
        ticket: ticket ? ticketText(ticket) : null,
      }),
    ),
  'GET /stand-in/requests': ({ service }) => service.requests,
  'GET /stand-in/events': ({ service }) => service.events,
}

/**
 * Protects from forged requests and DNS rebinding. Other web pages can reach this machine, too, but browsers send their
 * `Origin`. If their host name resolves to this machine, they look like ours: so only `localhost` and IPs are allowed.
 */
const fromHere =
  (handler: Handler): Handler =>
  (call) => {
    const page = call.request.headers.origin
    const name = new URL(call.origin).hostname.replace(/[[\]]/g, '')
    const isOwnName = name === 'localhost' || isIP(name) > 0
    if (!isOwnName || (page !== undefined && page !== call.origin)) throw forbidden()
    return handler(call)
  }

/** Calls that steer the service from outside: for tests, and to show what rarely happens. */
export const control: Routes = mapValues(calls, fromHere)

/** Throws for an unknown id, which would otherwise silently change nothing. */
function findAll<T>(records: ReadonlyMap<Id, T>, ids: unknown) {
  const wanted = texts(ids)
  if (!wanted.length) throw invalid('Please name the ids, as a list of texts.')
  return wanted.map((id) => {
    const record = records.get(id)
    if (!record) throw invalid(`There is no ${id}.`)
    return record
  })
}

function endSignIns({ service, world, body }: Call) {
  const id = body['user_id']
  const [only] = id ? findAll(world.users, [id]) : []
  for (const [token, user] of service.sessions) {
    if (!only || user === only.id) service.sessions.delete(token)
  }
}

/** Lets any user do something, for example to cause a notification for another one. */
function act({ world, body }: Call) {
  const user = world.users.get(text(body['user_id']))
  if (!user) throw invalid('Who does it?')
  const id = text(body['id'])
  const what = text(body['do'])
  const medium = world.media.get(id)
  const other = world.users.get(id)
  const parent = world.comments.get(id)
  const post = world.posts.get(parent?.postId ?? id)
  const words = {
    text: text(body['text']) || 'Lovely. How long did you wait for it?',
    mediaIds: [],
  }

  if (medium && what === 'like') like(world, user, medium)
  else if (medium && what === 'react') react(world, user, medium, 'emotional')
  else if (other && what === 'follow') follow(world, user, other)
  else if (post && !parent?.parentId && what === (parent ? 'reply' : 'comment'))
    comment(world, user, post, words, parent)
  else throw invalid('Nobody can do that.')
}
