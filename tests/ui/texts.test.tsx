import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { TextExpander } from '../../app/ui/TextExpander'
import { Texty } from '../../app/ui/Texty'

const read = () => {
  const pieces = screen.UNSAFE_root.findAllByType(Text)
  return pieces.map(({ props }) => props.children).filter((piece) => typeof piece !== 'object')
}

test.each([
  { text: 'No places', meta: {}, pieces: ['No places'] },
  { text: '%{count} photos', meta: { count: 0 }, pieces: [0, ' photos'] },
  { text: '%{name}%{count}', meta: { name: 'Maya', count: '12' }, pieces: ['Maya', '12'] },
  { text: 'by %{name}', meta: { name: null }, pieces: ['by ', 'name'] },
  { text: 'a %{list}', meta: { list: [1, 2] }, pieces: ['a '] },
  { text: 'constructor %{toString}', meta: {}, pieces: ['constructor ', 'toString'] },
  { text: '100 %{}', meta: {}, pieces: ['100 %{}'] },
])('"$text" with $meta', ({ text, meta, pieces }) => {
  render(<Texty text={text} meta={meta} />)
  expect(read()).toEqual(pieces)
})

test('values are drawn by their renderers or held by their wrappers', () => {
  render(
    <Texty
      text="%{names} and %{count} others"
      meta={{ names: ['Maya', 'Ada'], count: 3 }}
      renderers={{ names: (names) => <Text>{names.join(', ')}</Text> }}
      wrappers={{ default: <Text accessibilityRole="link" /> }}
    />,
  )
  expect(screen.getByText('Maya, Ada')).toBeTruthy()
  expect(screen.getByRole('link')).toHaveTextContent('3')
})

test.each([
  { what: '300 characters', text: 'a'.repeat(300), start: undefined },
  { what: '301 characters', text: 'a'.repeat(301), start: 'a'.repeat(300) },
  { what: '4 lines', text: '1\n2\n3\n4', start: '1\n2\n3' },
  {
    what: 'an emoji at the end of the beginning',
    text: `${'a'.repeat(299)}🌅`,
    start: 'a'.repeat(299),
  },
])('a text of $what can be read whole', ({ text, start }) => {
  render(<TextExpander description={text} />)
  const more = screen.queryByText('Read more')
  expect(more !== null).toBe(start !== undefined)
  if (more) {
    expect(screen.getByText(`${start}... Read more `, { exact: false })).toBeTruthy()
    fireEvent.press(more)
  }
  expect(screen.getByText(text, { exact: false })).toBeTruthy()
})
