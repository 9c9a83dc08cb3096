/*
 * Answers the calls about users: their profiles, follows, likes, media and collections. Most
 * handlers find the user first, then gather the related records, keep those that are public, and
 * leave the cutting into pages to a shared helper. Following and unfollowing change the world
 * through the functions of `acts` and need a signed-in caller.
 */
import { follow, unfollow } from '../acts'
import { type Call, page, type Routes, signedIn } from '../call'
import { collectionsOf, showCollection } from '../records/collection'
import { isFeatured } from '../records/medium'
import { mediaOf, showUser } from '../records/user'
import { found } from '../records/viewer'
import { isApproved, type UserRecord } from '../world/world'
import { findUser, mediaPage, userPage } from './lookUp'

export const users: Routes = {
  'GET /api/v3/users/:id': (call) => ({ data: showUser(call, findUser(call)) }),
  'GET /api/v2/users/bulk': (call) => ({
    data: found(call.world.users, [...new Set(call.query.getAll('ids[]'))]).map((user) =>
      showUser(call, user),
    ),
  }),
  'GET /api/v2/users': (call) => {
    const views = ({ id }: UserRecord) => call.world.figures.sum(id, 'views', 'all_time')
    // The most viewed users come first. The spread makes a new array, so the sorting leaves the
    // order of the world's map alone.
    return userPage(
      call,
      [...call.world.users.values()].sort((a, b) => views(b) - views(a)),
    )
  },
  'GET /api/v3/users/:id/followers': (call) =>
    userPage(call, found(call.world.users, call.world.follows.to(findUser(call).id))),
  'POST /api/v2/users/follow': signedIn((call) => {
    // The address of this call has no id, so the one from the body is passed on.
    follow(call.world, call.me, findUser(call, call.body['user_id']))
  }),
  'DELETE /api/v2/users/follow': signedIn((call) => {
    unfollow(call.world, call.me, findUser(call, call.body['user_id']))
  }),
  // Reports aren't stored: they can be read in the log of requests.
  'POST /api/v3/users/:id/report': (call) => {
    // The result isn't needed: the lookup is here to refuse an unknown id.
    findUser(call)
  },

  'GET /api/v3/users/:id/media/recent': (call) => mediaPage(call, publicMedia(call)),
  'GET /api/v3/users/:id/media/popular': (call) => {
    // The factor flips the comparison. Of two media with 5 and 9 views, 9 comes first by default,
    // and 5 with `sort=asc`.
    const direction = call.query.get('sort') === 'asc' ? -1 : 1
    return mediaPage(
      call,
      publicMedia(call).sort((a, b) => direction * (b.views - a.views)),
    )
  },
  'GET /api/v3/users/:id/likes': (call) =>
    mediaPage(
      call,
      found(call.world.media, call.world.likes.from(findUser(call).id)).filter(isApproved),
    ),
  'GET /api/v3/users/:id/featured_uploads': (call) =>
    mediaPage(call, mediaOf(call, findUser(call)).filter(isFeatured)),
  'GET /api/v2/users/:id/collections': (call) =>
    page(
      call,
      collectionsOf(call, findUser(call).id).filter((collection) => !collection.private),
      (collection) => showCollection(call, collection),
      10,
    ),
}

/**
 * The user's approved media. `filter` returns a new array, which the popular list relies on when
 * it sorts in place.
 */
const publicMedia = (call: Call) => mediaOf(call, findUser(call)).filter(isApproved)
