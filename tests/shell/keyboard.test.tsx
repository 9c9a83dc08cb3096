import { act, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, StyleSheet } from 'react-native'
import { Provider } from 'react-redux'
import { NavigatorFrame } from '../../app/shell/navigation/NavigatorFrame'
import { FootInset } from '../../app/ui/FootInset'
import { KeyboardFrame } from '../../app/ui/KeyboardFrame'
import { startApp } from '../app'

jest.mock('../../app/platform/firstInsets', () => ({
  firstInsets: { value: { top: 24, right: 0, bottom: 34, left: 0 } },
}))

/** The views around the foot of a screen, and what they leave free below it. */
function getFrames() {
  const frames = []
  for (let view = screen.UNSAFE_getByType(FootInset).parent; view; view = view.parent)
    if (typeof view.type === 'string') frames.push(view.props)
  return frames
}
const getRoom = () =>
  getFrames().reduce((sum, { style }) => sum + (StyleSheet.flatten(style)?.paddingBottom ?? 0), 0)
const hasInset = () => screen.UNSAFE_getByType(FootInset).children.length > 0

test('a foot stands right on the keyboard, and after it above the system’s bar', async () => {
  render(
    <Provider store={startApp()}>
      <NavigatorFrame onLayout={() => {}}>
        <KeyboardFrame>
          <FootInset />
        </KeyboardFrame>
      </NavigatorFrame>
    </Provider>,
  )
  const layout = { x: 0, y: 0, width: 390, height: 800 }
  await act(async () => {
    for (const { onLayout } of getFrames()) onLayout?.({ persist() {}, nativeEvent: { layout } })
  })
  const tell = (...events: string[]) =>
    act(async () => {
      const event = { endCoordinates: { screenY: 500, height: 300 } }
      for (const name of events) DeviceEventEmitter.emit(name, event)
    })
  expect([getRoom(), hasInset()]).toEqual([0, true])

  await tell('keyboardWillShow', 'keyboardDidShow')
  expect([getRoom(), hasInset()]).toEqual([300, false])

  await tell('keyboardWillHide', 'keyboardDidHide')
  expect([getRoom(), hasInset()]).toEqual([0, true])
})
