/*
 * Answers the calls that open, end and recover a session. A successful sign-in, by password,
 * provider or sign-up, ends in `enter`, which stores a fresh token with the user's id in
 * `service.sessions`; signing out deletes that entry. New accounts come from `join`, reached
 * through the sign-up form or through the first use of a provider's token. Refusals are thrown
 * before anything in the world or the sessions has changed, so a failed call leaves no half-made
 * account.
 */
import { randomUUID } from 'node:crypto'
import type { SignIn } from '../../app/core/api'
import { invalid } from '../answer'
import { type Call, type Routes, signedIn, text } from '../call'
import { showMe } from '../records/user'
import { newUser } from '../world/seedUsers'
import type { UserRecord, World } from '../world/world'

const PASSWORD_LENGTH = 6
const TOO_SHORT = `needs at least ${PASSWORD_LENGTH} characters`

export const signIn: Routes = {
  'POST /api/v2/auth/sign_in': (call) => {
    const user = findByEmail(call.world, text(call.body['email']))
    // An unknown address, a closed account and a wrong password share one message, so the answer
    // doesn't tell which of them it was.
    if (!user || user.closed || user.password !== call.body['password']) {
      throw invalid('E-mail or password is wrong.')
    }
    return enter(call, user, false)
  },
  'POST /api/v2/auth/sign_up': signUp,
  'POST /api/v2/auth/facebook_sign_in': (call) => enterBy(call, 'oauth_token'),
  'POST /api/v2/auth/facebook_limited_sign_in': (call) => enterBy(call, 'oauth_token'),
  'POST /api/v2/auth/google_sign_in': (call) => enterBy(call, 'token'),
  'POST /api/v2/auth/apple_sign_in': (call) => enterBy(call, 'token'),
  'DELETE /api/v2/auth/sign_out': ({ service, token }) => {
    service.sessions.delete(token)
  },
  'POST /api/v2/auth/confirmation': signedIn(() => {}),
  'POST /api/v2/auth/password': () => {},
  'PUT /api/v2/auth/password': resetPassword,
}

/**
 * Ignores case. The check for an empty address matters: accounts made through a provider are
 * stored with an empty email, and without it an empty input would find the first of them.
 */
export const findByEmail = (world: World, email: string) =>
  email
    ? [...world.users.values()].find((user) => user.email.toLowerCase() === email.toLowerCase())
    : undefined

function enter(call: Call, user: UserRecord, isNew: boolean): SignIn {
  const token = randomUUID()
  call.service.sessions.set(token, user.id)
  return { token, user_id: user.id, new_user: isNew, data: showMe(call, user) }
}

function signUp(call: Call) {
  const { world, service, body } = call
  const email = text(body['email'])
  const password = typeof body['password'] === 'string' ? body['password'] : ''
  // Each failed check adds its entry, and a passed one spreads `false`, which adds nothing, so the
  // app gets all wrong fields at once. The order counts, since the first key supplies the message:
  // "maya" with the password "abc" reports both fields, but the message reads "The e-mail is
  // invalid."
  const errors: Record<string, string[]> = {
    ...(!isEmail(email) && { email: ['is invalid'] }),
    ...(findByEmail(world, email) && { email: ['is already taken'] }),
    ...(password.length < PASSWORD_LENGTH && { password: [TOO_SHORT] }),
    ...(body['agreed_to_terms'] !== true && { agreed_to_terms: ['must be accepted'] }),
  }
  const [field] = Object.keys(errors)
  if (field) throw invalid(`${SENTENCES[field]} ${errors[field]?.[0]}.`, errors)

  // The setting is in seconds and `Date.now()` in milliseconds: a setting of 60 puts the
  // confirmation one minute ahead.
  const confirmedAt = Date.now() + service.settings.confirmation * 1000
  const names = { first_name: text(body['first_name']), last_name: text(body['last_name']) }
  return enter(call, join(world, email, password, confirmedAt, names), true)
}

/**
 * Beginnings of the messages in `signUp`. Each key that can appear in its `errors` needs an entry
 * here, or the message would start with "undefined".
 */
const SENTENCES: Readonly<Record<string, string>> = {
  email: 'The e-mail',
  password: 'The password',
  agreed_to_terms: 'The terms',
}

export const isEmail = (email: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)

/** No mail is sent: "demo:" and the email address serve as the token of its link. */
function resetPassword({ world, body }: Call) {
  const proof = text(body['reset_password_token'])
  const user = findByEmail(world, proof.replace(/^demo:/, ''))
  // Both conditions are needed: `replace` leaves a text without the prefix as it is, so a bare
  // address would find its user, too.
  if (!user || !proof.startsWith('demo:')) throw invalid('This link is no longer valid.')
  const password = readPassword(body['password'])
  if (body['password_confirmation'] !== password) {
    throw invalid('The passwords differ.', { password_confirmation: ['differs'] })
  }
  user.password = password
}

/**
 * Returns the value as a string or throws, with the error filed under `password`. A number such as
 * 123456 is refused, not converted. `signUp` makes its own check instead, because it collects
 * several errors before it throws.
 */
export function readPassword(value: unknown) {
  if (typeof value === 'string' && value.length >= PASSWORD_LENGTH) return value
  throw invalid(`The password ${TOO_SHORT}.`, { password: [TOO_SHORT] })
}

/**
 * No provider is asked. The token "demo:maya@example.com" signs in to the account with that address; any other token has
 * an account of its own, which its first use creates.
 */
function enterBy(call: Call, field: 'token' | 'oauth_token') {
  const { world, body } = call
  const proof = text(body[field])
  if (!proof) throw invalid('The sign-in did not work.')
  const known = proof.startsWith('demo:')
    ? findByEmail(world, proof.slice('demo:'.length))
    : [...world.users.values()].find(({ provider }) => provider === proof)
  if (known?.closed) throw invalid('This account was closed.')
  if (known) return enter(call, known, false)
  // A "demo:" token only ever leads to an existing account. Without this line, a mistyped address
  // would create a new one below.
  if (proof.startsWith('demo:')) throw invalid('There is no such account.')

  const names = { first_name: text(body['firstName']) || 'New', last_name: text(body['lastName']) }
  // There is no address to confirm, so the account gets the current time as its confirmation. The
  // random password merely fills the field: with an empty email, `findByEmail` never returns this
  // user.
  const user = join(world, '', randomUUID(), Date.now(), names)
  // The next call with the same token finds the account by this value; without it, each sign-in
  // would create another user.
  user.provider = proof
  return enter(call, user, true)
}

/**
 * Creates a user and adds it to the world, but opens no session: both callers pass the result to
 * `enter`.
 */
function join(
  world: World,
  email: string,
  password: string,
  confirmedAt: number,
  names: Pick<UserRecord['profile'], 'first_name' | 'last_name'>,
) {
  const id = world.newId('user')
  const user = newUser(id, email, password, confirmedAt)
  // The id keeps apart users with the same first name: "Mary Ann" with the id 12 becomes
  // "maryann12", and without a first name it is "member12".
  const username = `${names.first_name || 'member'}${id}`.toLowerCase().replace(/\s/g, '')
  user.profile = { ...user.profile, ...names, username }
  world.users.set(id, user)
  return user
}
