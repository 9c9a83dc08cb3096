/*
 * Fills `world.users` with 160 accounts, whose ids are the numbers from 1 up. Each record is built
 * in layers: `newUser` gives the defaults, random draws give names and pictures, and fixed values
 * for certain ids come last and win. `seedPosts` picks its commenters from these users, so they
 * must exist before it runs.
 */
import people from '../data/people.json'
import type { Settings } from '../settings'
import type { Random } from './random'
import { samplesOf } from './samples'
import { HOUR } from './time'
import type { UserRecord, World } from './world'

const special: Readonly<Record<string, Partial<UserRecord['profile']>>> = people.special

const EMAILS: Readonly<Record<string, string>> = {
  1: 'maya@example.com',
  2: 'host@example.com',
  3: 'new@example.com',
  4: 'invited@example.com',
  5: 'full@example.com',
  6: 'unconfirmed@example.com',
  24: 'follower@example.com',
}

/** What makes some of the users special; everyone else is an ordinary member. */
function traits(id: string, now: number): Partial<UserRecord> {
  // Taken in UTC, so the time zone of the machine can't shift it. If `now` falls in 2030, user 1
  // gets 2030, 2029 and 2028, the order that `heroYears` requires.
  const year = new Date(now).getUTCFullYear()
  switch (id) {
    case '1':
      return {
        heroYears: [year, year - 1, year - 2],
        heroStatus: 'accepted',
        uploadLimit: 25,
        acknowledgements: ['app-communityonboarding-seen', 'app-communityonboarding-seen-12'],
      }
    case '4':
      return { heroStatus: 'invited' }
    case '5':
      // These uploads already use up the limit of 3 in 24 hours; the oldest leaves that span 21
      // hours after `now`.
      return { uploadLimit: 3, uploads: [now - HOUR, now - 2 * HOUR, now - 3 * HOUR] }
    case '6':
      // No clock reaches this moment, so the account stays unconfirmed until the field is
      // overwritten.
      return { confirmedAt: Number.POSITIVE_INFINITY }
    case '7':
      return { heroYears: [year, year - 1], heroStatus: 'accepted' }
    case '8':
      return { heroYears: [year - 1], heroStatus: 'accepted' }
    case '15':
      return { staff: true }
    case '16':
      return { offLeaderboard: true }
    default:
      return {}
  }
}

export function seedUsers(world: World, random: Random, { password }: Settings, now: number) {
  const avatars = random.shuffle(samplesOf('avatar'))
  // There are fewer pictures than people, but nobody else has that of user 1.
  const [own] = avatars.splice(1, 1)
  for (let number = 1; number <= 160; number++) {
    const id = String(number)
    const first = random.pick(people.firstNames)
    const last = random.chance(0.85) ? random.pick(people.lastNames) : ''
    const username = `${first}${last || number}`.toLowerCase()
    const linked = random.chance(0.3)
    const known = special[id]
    // The remainder deals the pictures out in turns: with 40 left, users 2 and 42 get the same
    // one.
    const avatar = number === 1 ? own : avatars[number % avatars.length]
    // Compares only with users added so far: the first holder keeps the plain name, and a later
    // one, say user 40, gets "40" appended.
    const taken = [...world.users.values()].some(({ profile }) => profile.username === username)
    world.users.set(id, {
      ...newUser(id, EMAILS[id] ?? '', password, now),
      profile: {
        ...emptyProfile,
        first_name: first,
        last_name: last,
        username: taken ? `${username}${number}` : username,
        bio: random.chance(0.6) ? random.pick(people.bios) : '',
        location: random.chance(0.7) ? random.pick(people.homes) : '',
        website: linked ? `https://${username}.example.org` : '',
        instagram: linked ? username : '',
        ...known,
      },
      avatar: random.chance(0.85) || number <= 15 ? avatar?.name : undefined,
      ...traits(id, now),
    })
  }
}

/**
 * `newUser` puts this same object into each record, so give a user a new profile instead of
 * writing into the old one.
 */
const emptyProfile: UserRecord['profile'] = {
  first_name: '',
  last_name: '',
  username: '',
  bio: '',
  location: '',
  website: '',
  instagram: '',
  twitter: '',
  youtube: '',
  tiktok: '',
  paypal: '',
  phone: '',
}

export const newUser = (
  id: string,
  email: string,
  password: string,
  confirmedAt: number,
): UserRecord => ({
  id,
  email,
  password,
  profile: emptyProfile,
  choices: {
    open_to_give_feedback: false,
    open_to_receive_feedback: false,
    subscribed_photographer_stats: true,
    subscribed_photographer_news: true,
    subscribed_photographer_milestones: true,
  },
  confirmedAt,
  heroYears: [],
  heroStatus: '',
  staff: false,
  offLeaderboard: false,
  acknowledgements: [],
  uploads: [],
})
