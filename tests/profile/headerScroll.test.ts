import { createHeaderScroll, PULL } from '../../app/profile/createHeaderScroll'

// As on a phone: what React's side sets changes later.
jest.mock('../../app/ui/scrolling/sharedNumber', () => ({
  makeSharedNumber(now: number) {
    const set = (next: number) =>
      queueMicrotask(() => {
        now = next
      })
    return { get: () => now, set }
  },
}))

test('a pull refreshes as soon as it is long enough, however quick it is', () => {
  const { handleBegin, handleMove } = createHeaderScroll()
  handleBegin()
  expect([PULL - 1, PULL + 20, 20].map(handleMove)).toEqual([false, true, false])
})
