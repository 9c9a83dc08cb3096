import { render } from '@testing-library/react-native'
import { Path } from 'react-native-svg'
import { Icon } from '../../app/ui/Icon'
import { drawings } from '../../app/ui/icons/drawings'

const { glyphMap } = jest.requireActual('@expo/vector-icons/Ionicons').default

test.each([
  { name: 'close', outline: drawings.close },
  { name: 'plusAlt', outline: drawings.plus },
  { name: 'md-close', glyph: 'close' },
  { name: 'ios-contacts', glyph: 'people' },
  { name: 'logo-apple', glyph: 'logo-apple' },
  { name: 'nothing of ours' },
  { name: 'constructor' },
  { name: 'md-nothing-of-the-font' },
])('the icon $name', ({ name, outline, glyph }) => {
  // @ts-expect-error: a name that comes from data has been checked by no compiler.
  const icon = render(<Icon name={name} />)

  const paths = icon.UNSAFE_queryAllByType(Path).map((path) => path.props.d)
  expect(paths).toEqual(outline ? [outline] : [])

  const text = icon.queryByText(/./, { includeHiddenElements: true })
  expect(text?.props.children.join('')).toBe(glyph && String.fromCodePoint(glyphMap[glyph]))
})
