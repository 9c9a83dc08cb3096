/*
 * Checks the action creators without a store: that types are distinct, which fields each creator
 * fills in, which types are held back while offline, and how dates enter an action. Tests that
 * depend on the day fix the clock first.
 */
import * as actions from '../../app/core/actions'

test('every action type has a text of its own', () => {
  // Exports in capitals are taken for types; creators and other helpers drop out.
  const texts = Object.entries(actions).flatMap(([name, text]) =>
    /^[A-Z_]+$/.test(name) ? [text] : [],
  )
  // Without this floor, a pattern that matched nothing would pass the next check with 0 equal to
  // 0.
  expect(texts.length).toBeGreaterThan(300)
  expect(new Set(texts).size).toBe(texts.length)
})

const retry = true

test.each([
  ['a page', actions.getChallenges(), { meta: { retry } }],
  ['a later page', actions.getChallenges(2), { meta: { retry }, page: 2 }],
  ["a record's list", actions.getUserLikes('7', 2), { meta: { id: '7', retry }, page: 2 }],
  ['a screen', actions.home(), { meta: { retry } }],
  ['the screen of a record', actions.getChallengePage('7'), { id: '7', meta: { retry } }],
  ['a person', actions.getUser('7'), { id: '7', meta: { retry } }],
  [
    'a search',
    actions.searchUser(' sea '),
    { payload: { terms: ' sea ' }, meta: { key: 'sea', retry } },
  ],
  [
    'a search for other results',
    actions.searchVideoRun('sea'),
    { payload: { terms: 'sea' }, meta: { retry } },
  ],
])('while offline, %s is asked for later', (_, { type, ...fields }, expected) => {
  // toEqual ignores undefined fields, so a first page may carry page: undefined. A search keeps
  // its terms as typed, but its key is trimmed: ' sea ' gives 'sea'.
  expect(fields).toEqual(expected)
  expect(actions.isHeldOffline(type)).toBe(true)
})

test.each([
  actions.getMeWithEverything(),
  actions.getUserWithAll('7'),
  actions.likeMedium('7'),
  actions.openToggle('upload'),
])('$type is not held back while offline', ({ type }) => {
  expect(actions.isHeldOffline(type)).toBe(false)
})

// The story is about the month before. January goes back to December of the year before, and 31
// March must not slip past the shorter February.
test.each([
  ['2026-01-31', 12, 2025],
  ['2026-03-01', 2, 2026],
  ['2026-03-31', 2, 2026],
])('on %s the story is about month %d of %d', (today, monthNum, yearNum) => {
  // Noon without a zone is local time, so the day is the same wherever the test runs.
  jest.useFakeTimers({ now: new Date(`${today}T12:00:00`) })
  expect(actions.getMonthlyStatsTopMedia('7')).toMatchObject({ monthNum, yearNum, page: 1 })
})

test('a refresh differs from the one before', () => {
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 5, 12) })
  const refresh = {
    type: actions.MEDIA_REACTIONS_EMOTIONAL_GET,
    meta: { id: '7', retry },
    page: 1,
    refreshData: true,
    requestTime: 'Mon, 05 Jan 2026 12:00:00 GMT',
  }
  expect(actions.getReactionsEmotional('7')).toEqual(refresh)
  // The request time is written in whole seconds, so a full second is needed to change it.
  jest.advanceTimersByTime(1000)
  expect(actions.getReactionsEmotional('7')).not.toEqual(refresh)
})
