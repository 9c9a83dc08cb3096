import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Modal, Platform, ScrollView, Text } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import { FocusContext, useBackPress } from '../../app/core/navigation/focus'
import { askBackListeners, hasBackListener } from '../../app/platform/backListeners'
import { ModalView } from '../../app/ui/modals/ModalView'
import { OpenSheet } from '../../app/ui/modals/OpenSheet'
import { PromptModal } from '../../app/ui/modals/PromptModal'
import { type ScrollableContent, ScrollableModal } from '../../app/ui/modals/ScrollableModal'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.restoreAllMocks())

const settle = (ms = 2000) => act(() => jest.advanceTimersByTimeAsync(ms))

/** Gives places to the window, and to the sheet at its foot. */
function layOut() {
  const layouts = screen.UNSAFE_root.findAll(
    ({ type, props }) => typeof type === 'string' && 'onLayout' in props,
  )
  const event = { nativeEvent: { layout: { y: 400, height: 800 } }, persist() {} }
  for (const view of layouts) fireEvent(view, 'layout', event)
}

async function openSheet({ backdrop = true } = {}) {
  const onClose = jest.fn()
  const draw = (isOpen: boolean) => (
    <ModalView isOpen={isOpen} backdrop={backdrop} onClose={onClose}>
      <Text>Content</Text>
    </ModalView>
  )
  const { rerender, unmount } = render(draw(true))
  layOut()
  await settle()
  return { onClose, unmount, setOpen: (isOpen: boolean) => rerender(draw(isOpen)) }
}
type Sheet = Awaited<ReturnType<typeof openSheet>>

const isShown = () => screen.queryByText('Content') !== null
const goBack = () => act(() => void askBackListeners())

test.each([
  { by: 'its owner', close: ({ setOpen }: Sheet) => setOpen(false) },
  { by: 'a touch beside it', close: () => fireEvent.press(screen.getByLabelText('Close')) },
  { by: 'a step back', close: goBack },
])('a sheet closed by $by reports it once, when it is gone', async ({ close }) => {
  const sheet = await openSheet()
  close(sheet)
  expect(isShown()).toBe(true)
  expect(sheet.onClose).not.toHaveBeenCalled()

  await settle()
  expect(isShown()).toBe(false)
  sheet.setOpen(false)
  await settle()
  expect(sheet.onClose).toHaveBeenCalledTimes(1)
  expect(hasBackListener()).toBe(false)
})

test('the double tap that opens a sheet neither closes it again nor presses what it holds', async () => {
  render(<ModalView isOpen>{<Text>Content</Text>}</ModalView>)
  layOut()
  const getsTouches = () => {
    let view: ReactTestInstance | null = screen.getByText('Content')
    while (view && !view.props['onStartShouldSetResponderCapture']?.()) view = view.parent
    return view === null
  }
  fireEvent.press(screen.getByLabelText('Close'))
  expect(getsTouches()).toBe(false)
  await settle()
  expect(isShown()).toBe(true)
  expect(getsTouches()).toBe(true)
})

test('a button that has closed its sheet can’t be pressed again', async () => {
  const onPress = jest.fn()
  const draw = (isOpen: boolean) => (
    <ModalView isOpen={isOpen}>{<Text onPress={onPress}>Content</Text>}</ModalView>
  )
  const { rerender } = render(draw(true))
  layOut()
  await settle()
  rerender(draw(false))
  fireEvent.press(screen.getByText('Content'))
  expect(onPress).not.toHaveBeenCalled()
})

test('while the service is asked, only the owner of a sheet closes it', async () => {
  const onClose = jest.fn()
  const draw = (isOpen: boolean) => (
    <ModalView isHeld isOpen={isOpen} onClose={onClose}>
      <Text>Content</Text>
    </ModalView>
  )
  const { rerender } = render(draw(true))
  layOut()
  await settle()
  fireEvent.press(screen.getByLabelText('Close'))
  goBack()
  await settle()
  expect(isShown()).toBe(true)

  rerender(draw(false))
  await settle()
  expect(isShown()).toBe(false)
})

test('a sheet closed by hand stays closed until its owner opens it anew', async () => {
  const { setOpen } = await openSheet()
  goBack()
  await settle()
  setOpen(true)
  expect(isShown()).toBe(false)

  setOpen(false)
  setOpen(true)
  expect(isShown()).toBe(true)
})

test('a sheet that is opened again while it closes has not closed', async () => {
  const { setOpen, onClose } = await openSheet()
  setOpen(false)
  await settle(50)
  setOpen(true)
  await settle()
  expect(isShown()).toBe(true)
  expect(onClose).not.toHaveBeenCalled()
})

test('a report that comes when a sheet is open again doesn’t close it', async () => {
  const { setOpen, onClose } = await openSheet()
  const report = screen.UNSAFE_getByType(OpenSheet).props.onClosed
  setOpen(false)
  setOpen(true)
  act(() => report())
  expect(isShown()).toBe(true)
  expect(onClose).not.toHaveBeenCalled()
})

test('a sheet without a backdrop leaves steps back to others', async () => {
  await openSheet({ backdrop: false })
  expect(hasBackListener()).toBe(false)
  expect(screen.queryByLabelText('Close')).toBeNull()
})

function Behind({ onBack, hasSheet }: { onBack: () => void; hasSheet: boolean }) {
  useBackPress(() => onBack())
  return <ModalView isOpen={hasSheet} />
}

test('a step back is for the sheet, also after the screen behind it was drawn anew', async () => {
  const leave = jest.fn()
  const { rerender } = render(<Behind onBack={leave} hasSheet={false} />)
  for (const _ of [1, 2]) rerender(<Behind onBack={leave} hasSheet />)
  goBack()
  expect(leave).not.toHaveBeenCalled()
  await settle()
  goBack()
  expect(leave).toHaveBeenCalledTimes(1)
})

test('a sheet that is removed while open leaves nothing behind', async () => {
  const { unmount, onClose } = await openSheet()
  unmount()
  await settle()
  expect(hasBackListener()).toBe(false)
  expect(onClose).not.toHaveBeenCalled()
})

test('a sheet that covers the screen waits until the one before it has gone', async () => {
  const draw = (open: 'first' | 'second' | 'none') => (
    <>
      {['first', 'second'].map((name) => (
        <ModalView key={name} coverScreen isOpen={open === name}>
          <Text>{name}</Text>
        </ModalView>
      ))}
    </>
  )
  const { rerender } = render(draw('first'))
  const getCovers = () =>
    screen.UNSAFE_queryAllByType(Modal).flatMap((cover) => cover.findAllByType(Text))
  const read = () => getCovers().map(({ props }) => props.children)
  layOut()
  await settle()
  expect(read()).toEqual(['first'])

  rerender(draw('second'))
  expect(read()).toEqual(['first'])
  await settle()
  expect(read()).toEqual(['second'])

  rerender(draw('first'))
  rerender(draw('none'))
  await settle()
  expect(read()).toEqual([])
})

test.each([
  { os: 'ios', shown: ['feed'] },
  // Here the system takes a covered sheet away, and shows it again with its screen.
  { os: 'android', shown: ['profile', 'feed'] },
] as const)('a sheet waits until its screen shows; then $os has $shown', ({ os, shown }) => {
  jest.replaceProperty(Platform, 'OS', os)
  const draw = (active: string, open = ['profile', 'feed']) => (
    <>
      {open.map((name) => (
        <FocusContext key={name} value={name === active}>
          <ModalView isOpen coverScreen>
            <Text>{name}</Text>
          </ModalView>
        </FocusContext>
      ))}
    </>
  )
  const { rerender } = render(draw('feed'))
  const read = () => ['profile', 'feed'].filter((name) => screen.queryByText(name))
  expect(read()).toEqual(['feed'])
  rerender(draw('profile'))
  expect(read()).toEqual(shown)
  rerender(draw('profile', ['profile']))
  expect(read()).toEqual(['profile'])
})

test.each([
  { height: 400, isLong: false },
  { height: 900, isLong: true },
])('a prompt of $height points in a window of 800 scrolls: $isLong', async ({ height, isLong }) => {
  render(
    <PromptModal isOpen>
      <Text>Content</Text>
    </PromptModal>,
  )
  const content = screen.UNSAFE_getByType(ScrollView)
  layOut()
  fireEvent(content, 'contentSizeChange', 375, height)
  await settle()
  expect(content.props.scrollEnabled).toBe(isLong)
  // Otherwise a press that slips by a few points would drag the sheet.
  expect(screen.UNSAFE_getByType(OpenSheet).props.scroll !== undefined).toBe(isLong)
})

describe('the content of a scrolling sheet', () => {
  const open = () => {
    const scroller = { scrollTo: jest.fn() }
    let content: ScrollableContent | undefined
    render(
      <ScrollableModal
        isOpen
        render={(given) => {
          content = given
          return null
        }}
      />,
    )
    if (!content) throw new Error('The sheet draws nothing.')
    const { setScrollRef, onContentSizeChange, onScroll } = content
    setScrollRef(scroller)
    return {
      ...scroller,
      resize: (height: number) => onContentSizeChange(390, height),
      // @ts-expect-error: only this much of the event is read.
      scroll: (y: number) => onScroll({ nativeEvent: { contentOffset: { y } } }),
    }
  }

  test.each([
    { when: 'it jumps while it grows', from: 800, to: 1400, seen: [0], isPutBack: true },
    { when: 'it grows', from: 800, to: 1400, seen: [], isPutBack: true },
    { when: 'someone scrolls on', from: 800, to: 1400, seen: [320], isPutBack: false },
    { when: 'it shrinks', from: 1400, to: 800, seen: [], isPutBack: false },
    { when: 'it comes in', from: 0, to: 800, seen: [], isPutBack: false },
  ])('is put back when $when: $isPutBack', async ({ from, to, seen, isPutBack }) => {
    const { resize, scroll, scrollTo } = open()
    if (from) resize(from)
    scroll(300)
    resize(to)
    for (const y of seen) scroll(y)
    await settle()
    expect(scrollTo.mock.calls).toEqual(isPutBack ? [[{ y: 300, animated: false }]] : [])
  })
})
