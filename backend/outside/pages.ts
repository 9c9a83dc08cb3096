/*
 * Answers web addresses with small HTML pages, and some asset addresses with sample photos and
 * clips from disk. Handlers for pages work out a title from the path, the query or the world and
 * hand it to `page`, which escapes it and builds the document. Unknown people and media still get
 * a page, titled with what the address says, while an unknown clip is not found.
 */
import { join } from 'node:path'
import { escape as escapeHtml } from 'es-toolkit'
import { Answer, notFound } from '../answer'
import type { Call, Routes } from '../call'
import { SAMPLES } from '../world/samples'

/** Where links and shares lead, and the few files that the app takes from the web site. */
export const pages: Routes = {
  'GET /photo/:name': (call) => mediumPage(call),
  'GET /video/:name': (call) => mediumPage(call),
  'GET /@:name': ({ params, world }) => {
    // Users are keyed by id, so a name needs a walk through all of them, and it must match
    // exactly, capitals included.
    const user = [...world.users.values()].find(
      ({ profile }) => profile.username === params['name'],
    )
    // For an unknown user the name in the address becomes the title. The space left by an empty
    // last name is trimmed in `page`.
    const { first_name = params['name'], last_name = '' } = user?.profile ?? {}
    return page(`${first_name} ${last_name}`)
  },
  'GET /blog/:type/:slug': ({ params }) => page(words(params['slug'])),
  'GET /meetups/:slug': ({ params }) => page(words(params['slug'])),
  'GET /donate/:id': ({ params, world }) => {
    const name = world.users.get(params['id'] ?? '')?.profile.first_name
    return page(name ? `Say thanks to ${name}` : 'Say thanks')
  },
  'GET /report': ({ query }) => page(`Report ${query.get('slug') ?? ''}`),
  'GET /terms-of-service': () => page('Terms of service'),
  'GET /privacy-policy': () => page('Privacy policy'),
  'GET /about': () => page('About Ombrix'),
  'GET /creator-feed-guidelines': () => page('Guidelines of the community'),
  'GET /password/new': () => page('Choose a new password'),
  'GET /hero': () => page('Heroes'),
  'GET /join-contributor': () => page('Become a contributor'),

  'GET /assets/story-1.jpg': () => photo('mariachi-band'),
  'GET /assets/story-2.jpg': () => photo('mountain-path'),
  'GET /community-feed-onboarding/communities/:slug/:locale/:name': ({ params }) => {
    // The last part of the path alone picks the clip; community and locale make no difference.
    const clip = CLIPS.get(params['name'] ?? '')
    if (!clip) throw notFound()
    return new Answer(200, {
      type: 'video/mp4',
      file: join(SAMPLES, 'videos', `${clip}-medium.mp4`),
    })
  },

  'POST /collector/*': ({ service, body }) => {
    service.events.push(body)
    return new Answer(200)
  },
}

const CLIPS = new Map([
  ['S2-app.mp4', 'red-panda'],
  ['S3-app.mp4', 'coral-reef'],
  ['S4-app.mp4', 'wild-horses'],
  ['post-upload.mp4', 'black-white-butterfly'],
])

const words = (slug = '') => slug.replaceAll('-', ' ')

/** The name ends in the medium's id; the rest is only there to be read. */
function mediumPage({ params, world, origin }: Call) {
  const name = params['name'] ?? ''
  // Only the digits at the very end count: `mountain-path-123` and `123` both find medium 123, so
  // a changed title does not break old links.
  const medium = world.media.get(/\d+$/.exec(name)?.[0] ?? '')
  if (!medium) return page(words(name))
  const picture = `${origin}/files/pictures/${medium.id}.jpg?w=960`
  return page(medium.title || 'Untitled', `<img src="${escapeHtml(picture)}" alt="">`)
}

/**
 * The title is escaped here, but `more` is inserted as it stands, so a caller must escape the
 * values it puts into that markup.
 */
function page(title: string, more = '') {
  const name = escapeHtml(title.trim())
  const html = `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title><style>body{font:1rem sans-serif;margin:2rem}img{max-width:100%}</style><h1>${name}</h1>${more}`
  return new Answer(200, { type: 'text/html; charset=utf-8', bytes: Buffer.from(html) })
}

const photo = (name: string) =>
  new Answer(200, { type: 'image/jpeg', file: join(SAMPLES, 'photos', `${name}.jpg`) })
