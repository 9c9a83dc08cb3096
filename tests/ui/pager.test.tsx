import { act, fireEvent, render, screen, within } from '@testing-library/react-native'
import { Text } from 'react-native'
import { State } from 'react-native-gesture-handler'
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils'
import { choosePage } from '../../app/ui/tabs/choosePage'
import { createTabs, type TabsProps } from '../../app/ui/tabs/createTabs'
import { useHasShown } from '../../app/ui/tabs/Prerendered'

const still = { translationX: 0, translationY: 0, velocityX: 0, velocityY: 0 }

test.each([
  { why: 'short but fast', pan: { translationX: -100, velocityX: -200 }, page: 2 },
  { why: 'short and slow', pan: { translationX: -100, velocityX: -50 }, page: 1 },
  { why: 'far, then held', pan: { translationX: 215 }, page: 0 },
  { why: 'far, and flicked back', pan: { translationX: 215, velocityX: -400 }, page: 1 },
  { why: 'more down than across', pan: { translationX: -300, translationY: 301 }, page: 1 },
  { why: 'faster down', pan: { translationX: -300, velocityX: -500, velocityY: 600 }, page: 1 },
  { why: 'beyond the end', pan: { translationX: 300, velocityX: 500 }, start: 0, page: 0 },
])('a pan that is $why ends on page $page', ({ pan, start = 1, page }) => {
  expect(choosePage({ ...still, ...pan }, start, { width: 375, last: 2 })).toBe(page)
})

describe('tabs', () => {
  type Options = { keyedSetRef: (key: string) => string }
  const makeScene = (name: string) => (props: { owner: string; setRef: string }) => (
    <>
      <Text>{`${name} of ${props.owner}, ${props.setRef}`}</Text>
      <Text>{`${name}: ${useHasShown() ? 'seen' : 'unseen'}`}</Text>
    </>
  )
  const Tabs = createTabs<{ owner: string }, Options>(
    ({ renderTabView, updateActiveKey, updateLabel }: TabsProps<Options>) => (
      <>
        <Text onPress={() => updateActiveKey('nothing')}>Go nowhere</Text>
        <Text onPress={() => updateActiveKey('films')}>Go to films</Text>
        <Text onPress={() => updateLabel({ key: 'photos', total: '3' })}>Count</Text>
        {renderTabView({ keyedSetRef: (key) => `ref of ${key}` })}
      </>
    ),
    [
      { key: 'photos', title: 'translation:common.photos', scene: makeScene('Photos') },
      { key: 'films', title: 'Films', scene: makeScene('Films') },
    ],
  )

  const settle = (time = 3000) => act(async () => void (await jest.advanceTimersByTimeAsync(time)))
  const getActive = () =>
    within(screen.getByRole('tab', { selected: true }))
      .getAllByText(/./)
      .map(({ props }) => props.children)
      .join('')

  async function open() {
    jest.useFakeTimers()
    render(<Tabs owner="Ada" />)
    await settle()
    fireEvent(screen.getByText(/^Photos of/), 'layout', { nativeEvent: { layout: { width: 375 } } })
  }
  const swipe = (end: State) =>
    act(async () =>
      fireGestureHandler(getByGestureTestId('pager'), [
        { ...still, state: State.BEGAN },
        { ...still, state: State.ACTIVE, translationX: -11 },
        { ...still, state: State.ACTIVE, translationX: -200 },
        { ...still, state: end, translationX: -300, velocityX: -400 },
      ]),
    )

  test('a swipe changes the tab after its motion, and a cancelled one does not', async () => {
    await open()
    expect(screen.getByText('Films: unseen', { includeHiddenElements: true })).toBeTruthy()
    await swipe(State.CANCELLED)
    await settle(1)
    // The page must load its pictures before it is fully in view.
    expect(screen.getByText('Films: seen', { includeHiddenElements: true })).toBeTruthy()
    await settle()
    expect(getActive()).toBe('Photos')

    await swipe(State.END)
    expect(getActive()).toBe('Photos')
    await settle()
    expect(getActive()).toBe('Films')
  })

  test('whoever comes back to a screen finds the tab that they left, and others the first', () => {
    const first = render(<Tabs owner="Ada" screenKey="a" />)
    fireEvent.press(screen.getByText('Go to films'))
    first.unmount()
    const second = render(<Tabs owner="Ada" screenKey="a" />)
    expect(getActive()).toBe('Films')
    second.unmount()
    render(<Tabs owner="Ada" screenKey="b" />)
    expect(getActive()).toBe('Photos')
  })

  test('the screen changes tabs and their totals, and each scene gets what is its own', async () => {
    await open()
    fireEvent.press(screen.getByText('Count'))
    fireEvent.press(screen.getByText('Go nowhere'))
    expect(getActive()).toBe('Photos 3')
    expect(screen.queryByText(/^Films of/)).toBeNull()

    fireEvent.press(screen.getByText('Go to films'))
    await settle()
    expect(getActive()).toBe('Films')
    expect(screen.getByText('Films of Ada, ref of films')).toBeTruthy()
  })
})
