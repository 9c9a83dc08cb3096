import { fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { Linking, StyleSheet, Text } from 'react-native'
import { MarkdownView } from '../../app/ui/markdown/MarkdownView'
import { useTypeface } from '../../app/ui/theme/fonts'

const draw = (source: string, onLinkPress?: (address: string) => void) =>
  render(
    <MarkdownView
      onLinkPress={onLinkPress}
      rules={{
        ombrixImage: (id) => <Text>[photo {id}]</Text>,
        ombrixVideo: (id) => <Text>[clip {id}]</Text>,
        iFrame: (address) => <Text>[page {address}]</Text>,
      }}
    >
      {source}
    </MarkdownView>,
  )

/** The stretches of text, in their order. */
const texts = () =>
  screen.UNSAFE_queryAllByType(Text).flatMap(({ props, parent }) => {
    let above = parent
    while (above && above.type !== Text) above = above.parent
    return above ? [] : [flat(props.children)]
  })
const flat = (node: unknown): string => {
  if (Array.isArray(node)) return node.map(flat).join('')
  if (typeof node === 'object' && node !== null && 'props' in node)
    return flat((node.props as { children?: unknown }).children)
  return typeof node === 'string' || typeof node === 'number' ? String(node) : ''
}

test.each<[what: string, source: string, shown: string[]]>([
  [
    'blocks',
    '# Light\nSoft *and* **warm**\nin `fog`\n\n> Wait',
    ['Light', 'Soft and warm in fog', 'Wait'],
  ],
  ['line breaks', 'Soft<br>and<br/>warm', ['Soft\nand\nwarm']],
  ['lists', '3. Tripod\n4. Tea\n\n- Rain', ['3.', 'Tripod', '4.', 'Tea', '•', 'Rain']],
  ['tables', '|a|b|\n|-|-|\n|1|2|', ['a', 'b', '1', '2']],
  ['signs written as names', 'Salt &amp; Sea&nbsp;&mdash; now', ['Salt & Sea\u00a0— now']],
  [
    'our own elements between the words, without their captions',
    'Before <ombrix-image class="a" id="7">A\n\ncaption</ombrix-image> after',
    ['Before ', '[photo 7]', ' after'],
  ],
  [
    'the contents of a grid',
    '<image-grid>\n<ombrix-image id="7"></ombrix-image>\n\n<ombrix-video id="8"></ombrix-video>\n</image-grid>',
    ['[photo 7]', '[clip 8]'],
  ],
  [
    'frames',
    '<center><iframe src="https://a.test"></iframe></center>\n\nNext',
    ['[page https://a.test]', 'Next'],
  ],
  [
    'nothing for elements without an id or a rule',
    '<ombrix-image></ombrix-image><youtube id="7"></youtube>Rest',
    ['Rest'],
  ],
  [
    'the text of unclosed and unknown elements',
    '<ombrix-image id="7">Open <b>bold</b><hr>',
    ['Open bold'],
  ],
  ['no scripts', 'One<script>alert(1)</script> two <style>a {}', ['One two ']],
])('shows %s', (_, source, shown) => {
  draw(source)
  expect(texts()).toEqual(shown)
})

test('a link opens and is told of, but only to a page, an address or a number', () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  const onLinkPress = jest.fn()
  draw(
    '[a](https://a.test?b=1&amp;c=2) [b](mailto:b@b.test) [c](javascript:alert(1)) [d](ombrix://me)',
    onLinkPress,
  )
  for (const link of screen.getAllByRole('link')) fireEvent.press(link)
  const opened = [['https://a.test?b=1&c=2'], ['mailto:b@b.test']]
  expect(open.mock.calls).toEqual(opened)
  expect(onLinkPress.mock.calls).toEqual(opened)
  expect(texts()).toEqual(['a b c d'])
})

test('iPhones load a face by the name that bold words use', () => {
  const load = jest.spyOn(jest.requireMock('expo-font'), 'useFonts').mockReturnValue([true, null])
  renderHook(useTypeface)
  draw('a **word**')
  const { fontFamily } = StyleSheet.flatten(screen.getByText('word').props.style)
  const [faces] = load.mock.calls[0] ?? []
  expect(Object.keys(faces as object)).toEqual(['PlimoSans-Medium', fontFamily])
})
