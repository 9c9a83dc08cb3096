import { t } from '../../app/core/texts/translation'
import { getCountdown, getDateFormats } from '../../app/events/challenge/deadline'
import { getPromoWordSplit } from '../../app/events/challenge/getPromoWordSplit'

const HOUR = 3600_000
const now = new Date(2026, 2, 4, 12)
jest.useFakeTimers({ now })

const inHours = (hours: number) => new Date(now.getTime() + hours * HOUR).toISOString()

test.each([
  [inHours(10), 'Less than a day left', 'MAR 04'],
  [inHours(30), '1 day left', 'MAR 05'],
  [inHours(3.5 * 24), '3 days left', 'MAR 08'],
  [inHours(-1), 'Ended', 'MAR 04'],
  [undefined, 'Ended', ' '],
  ['soon', 'Ended', ' '],
])('a challenge until %s says %p beside %p', (end, countdown, date) => {
  const deadline = getDateFormats(end)
  expect(getCountdown(t, deadline)).toBe(countdown)
  expect(`${deadline.month} ${deadline.day}`).toBe(date)
})

test.each([
  ['Show off beautiful shots', 'Show off ', 'beautiful shots'],
  ['Short title', ' ', 'Short title'],
])('of the title %p the last words are underlined', (title, ...parts) => {
  expect(getPromoWordSplit(title)).toEqual(parts)
})
