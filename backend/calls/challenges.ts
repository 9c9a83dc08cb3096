/*
 * Serves the challenges in the order that inOrder gives them, and for one challenge its media,
 * winners, photographers and prizes. Requests for one challenge go through findChallenge first, so
 * an unknown id ends in notFound() before anything else is read. The media list and the
 * submissions list both take their entries from entriesOf and give the same answer.
 */
import { notFound } from '../answer'
import { type Call, page, type Routes } from '../call'
import {
  entriesOf,
  inOrder,
  photographersOf,
  showChallenge,
  showPrizes,
} from '../records/challenge'
import { showMedium } from '../records/medium'
import { showUser } from '../records/user'
import { mediaPage } from './lookUp'

export const challenges: Routes = {
  'GET /api/v3/challenges': (call) =>
    page(
      call,
      inOrder([...call.world.challenges.values()]),
      (challenge) => showChallenge(call, challenge),
      10,
    ),
  'GET /api/v3/challenges/:id': (call) => ({ data: showChallenge(call, findChallenge(call)) }),
  'GET /api/v3/challenges/:id/media': (call) =>
    mediaPage(call, entriesOf(call, findChallenge(call))),
  'GET /api/v3/challenges/:id/media/submissions': (call) =>
    mediaPage(call, entriesOf(call, findChallenge(call))),
  'GET /api/v3/challenges/:id/media/winner': (call) => ({
    data: findChallenge(call).winners.flatMap(({ mediumId, category }) => {
      const medium = call.world.media.get(mediumId)
      // flatMap joins an empty array in as nothing, so a winner whose medium isn't in world.media
      // is left out: three winners with one medium gone give two records.
      if (!medium) return []
      const { attributes, ...record } = showMedium(call, medium)
      return [{ ...record, attributes: { ...attributes, prize_category: category } }]
    }),
  }),
  'GET /api/v3/challenges/:id/photographers': (call) => ({
    data: photographersOf(call, findChallenge(call)).map((user) => showUser(call, user)),
  }),
  'GET /api/v3/challenges/:id/prizes': (call) => ({ data: showPrizes(findChallenge(call)) }),
}

function findChallenge({ world, params }: Call) {
  const challenge = world.challenges.get(params['id'] ?? '')
  if (!challenge) throw notFound()
  return challenge
}
