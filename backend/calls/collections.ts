/*
 * Lists the collections of staff members, shows single collections with their media, and lets
 * signed-in people create, change, fill and delete their own. Reading goes through findCollection,
 * which hides private collections from others; changing goes through findOwn, which adds the check
 * for the owner. What a collection contains is kept apart from its record, as ties in
 * world.collected between collection and medium ids.
 */
import { randomBytes } from 'node:crypto'
import { deleteCollection } from '../acts'
import { created, forbidden, invalid, notFound } from '../answer'
import { isRecord } from '../body'
import { type Call, page, type Routes, type SignedCall, signedIn, text } from '../call'
import { collectionsOf, mediaIn, showCollection } from '../records/collection'
import type { CollectionRecord } from '../world/world'
import { findMedium, mediaPage } from './lookUp'

export const collections: Routes = {
  'GET /api/v2/collections': (call) => {
    const editors = [...call.world.users.values()].filter(({ staff }) => staff)
    const items = editors.flatMap(({ id }) => collectionsOf(call, id))
    return page(call, items, (item) => showCollection(call, item), 10)
  },
  'GET /api/v2/collections/:id': (call) => ({ data: showCollection(call, findCollection(call)) }),
  'GET /api/v3/collections/:id/media': (call) =>
    mediaPage(call, mediaIn(call, findCollection(call))),

  'POST /api/v2/collections': signedIn((call) => {
    const id = randomBytes(4).toString('hex')
    // readForm returns three fields and no others, so an id or userId in the body can't replace
    // the ones set here. It throws on a bad form before the collection is stored.
    const collection = { id, userId: call.me.id, createdAt: Date.now(), ...readForm(call.body) }
    call.world.collections.set(id, collection)
    return created({ data: showCollection(call, collection) })
  }),
  'PATCH /api/v2/collections': signedIn((call) => {
    const collection = findOwn(call, call.body['id'])
    // This replaces all three fields: a body without a description sets it to null, and one
    // without private makes the collection public. A missing title throws before anything is
    // assigned.
    Object.assign(collection, readForm(call.body))
    return { data: showCollection(call, collection) }
  }),
  'DELETE /api/v2/collections': signedIn((call) => {
    deleteCollection(call.world, findOwn(call, call.body['id']))
  }),
  'PUT /api/v3/collections/:id/media/:medium': signedIn((call) => {
    const collection = findOwn(call)
    call.world.collected.tie(collection.id, findMedium(call, call.params['medium']).id)
    return { data: showCollection(call, collection) }
  }),
  'DELETE /api/v3/collections/:id/media/:medium': signedIn((call) => {
    const collection = findOwn(call)
    // The medium isn't looked up here, so one that has since been deleted or hidden can still be
    // taken out.
    call.world.collected.untie(collection.id, call.params['medium'] ?? '')
    return { data: showCollection(call, collection) }
  }),
}

function findCollection({ world, me, params }: Call, id: unknown = params['id']) {
  const collection = world.collections.get(text(id))
  // A private collection gives strangers the same answer as an unknown id, so they can't tell that
  // it exists.
  if (!collection || (collection.private && collection.userId !== me?.id)) throw notFound()
  return collection
}

function findOwn(call: SignedCall, id?: unknown) {
  const collection = findCollection(call, id)
  if (collection.userId !== call.me.id) throw forbidden()
  return collection
}

/** To change a collection, the app sends the whole record; to create one, only its fields. */
function readForm(body: Call['body']): Pick<CollectionRecord, 'title' | 'description' | 'private'> {
  const fields = isRecord(body['attributes']) ? body['attributes'] : body
  const title = text(fields['title'])
  if (!title) throw invalid('Please give your collection a title.', { title: ["can't be empty"] })
  return {
    title,
    description: text(fields['description']) || null,
    private: fields['private'] === true,
  }
}
