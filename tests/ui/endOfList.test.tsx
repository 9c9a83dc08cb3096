import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { Text } from 'react-native'
import { LongList } from '../../app/media/grid/LongList'
import { PagedList } from '../../app/ui/loading/PagedList'

const items = ['a', 'b']
const getKey = (item: string) => item
const draw = (item: string) => <Text>{item}</Text>

type Props = { onTrigger?: () => void }
const Grid = ({ onTrigger }: Props) => (
  <LongList
    entries={items}
    getKey={getKey}
    getHeight={() => 50}
    drawEntry={draw}
    onEndReached={onTrigger}
  />
)
const Cards = ({ onTrigger }: Props) => (
  <PagedList
    items={items}
    status="ready"
    onRetry={() => {}}
    onTrigger={onTrigger}
    keyExtractor={getKey}
    renderItem={({ item }) => draw(item)}
    empty={null}
  />
)

test.each<[string, ComponentType<Props>]>([
  ['media', Grid],
  ['cards', Cards],
])('a list of %s goes on after a page that had nothing to show', async (_, List) => {
  const asked: string[] = []
  const { rerender } = render(<List />)
  const show = async (next?: string) => {
    rerender(<List onTrigger={next ? () => void asked.push(next) : undefined} />)
    await act(async () => {})
  }
  await show('page 2')
  const last = screen.getByText('b')
  const sizes = { contentSize: { height: 100 }, layoutMeasurement: { height: 800 } }
  fireEvent(last, 'contentSizeChange', 390, 100)
  fireEvent.scroll(last, { nativeEvent: { contentOffset: { y: 0 }, ...sizes } })
  await show()
  await show('page 3')
  expect(asked).toEqual(['page 2', 'page 3'])
})

test.each([
  { cards: 'below each other', horizontal: false, width: 390, height: 100, asked: 1 },
  { cards: 'in a short row', horizontal: true, width: 200, height: 100, asked: 1 },
  { cards: 'in a long row', horizontal: true, width: 2000, height: 100, asked: 0 },
])('only cards that leave a window half empty are followed by more: $cards', (row) => {
  const { horizontal, width, height, asked } = row
  const ask = jest.fn()
  const list = (shown: readonly string[]) => (
    <PagedList
      items={shown}
      status={shown.length ? 'ready' : 'loading'}
      onRetry={() => {}}
      onTrigger={shown.length ? ask : undefined}
      keyExtractor={getKey}
      renderItem={({ item }) => draw(item)}
      testID="cards"
      horizontal={horizontal}
      empty={null}
    />
  )
  const { rerender } = render(list([]))
  const view = screen.getByTestId('cards')
  fireEvent(view, 'layout', { nativeEvent: { layout: { width: 390, height: 800 } } })
  fireEvent(view, 'contentSizeChange', 390, 800)
  rerender(list(items))
  fireEvent(view, 'contentSizeChange', width, height)
  expect(ask).toHaveBeenCalledTimes(asked)
})
