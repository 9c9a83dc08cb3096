import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import LoginForm from '../../app/account/LoginForm'
import { AUTH_IN } from '../../app/core/actions'
import { startApp } from '../app'

test('a sign-in is sent once, by button or return key, until it is refused', async () => {
  const app = startApp({ answer: 401 })
  render(
    <Provider store={app}>
      <LoginForm />
    </Provider>,
  )
  fireEvent.changeText(screen.getByLabelText('Email'), 'ada@service.test')
  fireEvent.changeText(screen.getByLabelText('Password'), 'secret')
  const send = () => {
    fireEvent(screen.getByLabelText('Password'), 'submitEditing')
    fireEvent.press(screen.getByRole('button', { name: 'Sign in' }))
  }
  const count = () => app.actions.filter(({ type }) => type === AUTH_IN).length

  send()
  send()
  expect(count()).toBe(1)
  await app.settle()
  send()
  expect(count()).toBe(2)
  await app.settle()
})
