import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { AccessibilityInfo } from 'react-native'
import { FormAlerts } from '../../app/ui/alerts/FormAlerts'

beforeEach(() => jest.useFakeTimers())

const settle = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const isShown = (text: string) => screen.queryByText(text) !== null

type Props = ComponentProps<typeof FormAlerts>
const saved: Props['alerts'] = [{ text: 'Saved', type: 'success' }]

test('an alert leaves after its time; a new list of the same alerts begins anew', async () => {
  const { rerender } = render(<FormAlerts alerts={saved} timeout={3000} />)
  await settle(2000)
  rerender(<FormAlerts alerts={[...saved]} timeout={3000} />)
  await settle(2000)
  expect(isShown('Saved')).toBe(true)
  await settle(1500)
  expect(isShown('Saved')).toBe(false)

  rerender(<FormAlerts alerts={[...saved]} timeout={3000} />)
  expect(isShown('Saved')).toBe(true)
})

test('a screen reader says each notice once, and a second failure again', async () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear()
  const refusal = ['Wrong password']
  // A covered screen may have the same ones.
  render(<FormAlerts errors={refusal} />)
  const { rerender } = render(<FormAlerts errors={refusal} alerts={saved} />)
  await settle(100)
  rerender(<FormAlerts errors={refusal} alerts={[...saved]} />)
  rerender(<FormAlerts errors={[...refusal]} alerts={saved} />)
  const said = announce.mock.calls.map(([text]) => text)
  expect(said).toEqual(['Wrong password', 'Saved', 'Wrong password'])
})

const clear = () => {}

test.each<{ what: string; stays: boolean; props: Props }>([
  { what: 'alerts with buttons', stays: true, props: { alerts: saved, clearAlert: clear } },
  { what: 'errors with buttons', stays: true, props: { errors: ['No'], clearError: clear } },
  {
    what: 'errors with buttons beside alerts without',
    stays: false,
    props: { errors: ['No'], alerts: saved, clearError: clear },
  },
])('$what stay: $stays', async ({ props, stays }) => {
  render(<FormAlerts {...props} />)
  await settle(4000)
  expect(isShown('No') || isShown('Saved')).toBe(stays)
})

test('a button closes the banner at its place', () => {
  const clearError = jest.fn()
  render(<FormAlerts errors={['One', { text: 'Two', icon: 'close' }]} clearError={clearError} />)
  const last = screen.getAllByRole('button', { name: 'Close' }).at(-1)
  if (last) fireEvent.press(last)
  expect(clearError.mock.calls).toEqual([[1]])
})
