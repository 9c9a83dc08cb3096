import { fireEvent, render, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { Provider } from 'react-redux'
import { navigate } from '../../app/core/actions'
import { CloseButton } from '../../app/ui/buttons/CloseButton'
import { LinkButton } from '../../app/ui/buttons/LinkButton'
import { TextButton } from '../../app/ui/buttons/TextButton'
import { startApp } from '../app'

test.each([
  { state: {}, presses: 1 },
  { state: { loading: true }, presses: 0 },
  { state: { disabled: true }, presses: 0 },
])('a button with $state takes $presses of one press', ({ state, presses }) => {
  const handlePress = jest.fn()
  render(<TextButton label="Send" onPress={handlePress} {...state} />)
  fireEvent.press(screen.getByRole('button'))
  expect(handlePress).toHaveBeenCalledTimes(presses)
})

test.each([
  { to: 'https://example.org/a', opens: true },
  { to: 'HTTP://example.org', opens: true },
  { to: 'httpbin', opens: false },
  { to: 'Settings', opens: false },
  { to: 'javascript:alert(1)', opens: false },
  { to: '', opens: false },
])('a link to "$to" opens: $opens', ({ to, opens }) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  openURL.mockClear()
  const app = startApp()
  render(
    <Provider store={app}>
      <LinkButton to={to} label="Website" />
    </Provider>,
  )
  expect(screen.getByRole('link')).toBeEnabled()
  fireEvent.press(screen.getByText('Website'))
  expect(openURL.mock.calls).toEqual(opens ? [[to]] : [])
  expect(app.actions).toEqual([])
})

test('the app’s own links and close buttons lead to screens', () => {
  const app = startApp()
  render(
    <Provider store={app}>
      <LinkButton route="Explore" label="Browse" />
      <CloseButton closeTo="Home" />
    </Provider>,
  )
  fireEvent.press(screen.getByText('Browse'))
  fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  expect(app.actions).toContainEqual(navigate('Explore'))
  expect(app.actions).toContainEqual(navigate('Home'))
})
