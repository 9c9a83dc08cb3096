import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Button, Text } from 'react-native'
import { Provider } from 'react-redux'
import { closeToggle, openToggle } from '../../app/core/actions'
import { ConnectedToggler } from '../../app/ui/toggles/ConnectedToggler'
import { mapToggle } from '../../app/ui/toggles/connectToggle'
import { createToggler } from '../../app/ui/toggles/createToggler'
import type { Toggle } from '../../app/ui/toggles/useToggle'
import { startApp } from '../app'

test('a prompt is drawn while its toggle is open, and closes it', () => {
  const app = startApp()
  render(
    <Provider store={app}>
      <ConnectedToggler name="likeCTA">
        {({ onClose }) => <Button title="Not now" onPress={onClose} />}
      </ConnectedToggler>
    </Provider>,
  )
  expect(screen.queryByText('Not now')).toBeNull()
  act(() => void app.dispatch(openToggle('likeCTA')))
  fireEvent.press(screen.getByText('Not now'))
  expect(screen.queryByText('Not now')).toBeNull()
})

test('a sheet that reports its closing late leaves the next prompt what it is about', () => {
  const app = startApp()
  let like: Toggle | undefined
  const LikePrompt = mapToggle('likeCTA')((toggle: Toggle) => {
    like = toggle
    return null
  })
  render(
    <Provider store={app}>
      <LikePrompt />
    </Provider>,
  )
  act(() => {
    app.dispatch(openToggle('likeCTA', { mediaId: '7' }))
    app.dispatch(closeToggle('likeCTA'))
    app.dispatch(openToggle('reactions', { variant: 'technical' }))
  })
  act(() => like?.onClose())
  expect(app.getState().toggles).toMatchObject({ reactions: true, meta: { variant: 'technical' } })
})

test('a panel opens and closes by itself, and follows its parent when that changes its mind', () => {
  const Panel = createToggler(({ isOpen, onToggle }: { isOpen: boolean; onToggle: () => void }) => (
    <Text onPress={onToggle}>{isOpen ? 'open' : 'closed'}</Text>
  ))
  const { rerender } = render(<Panel isOpen />)
  fireEvent.press(screen.getByText('open'))
  rerender(<Panel isOpen />)
  expect(screen.getByText('closed')).toBeTruthy()

  rerender(<Panel isOpen={false} />)
  rerender(<Panel isOpen />)
  expect(screen.getByText('open')).toBeTruthy()
})
