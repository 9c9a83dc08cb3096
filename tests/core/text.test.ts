import { interpolate, path } from '../../app/core/requests/template'
import {
  bigNumberShorthand,
  byteShorthand,
  fileSize,
  formatNumber,
  ordinalSuffix,
  shortenLargeNumber,
} from '../../app/core/texts/numbers'
import { parse, setImgixDimensions, stringify } from '../../app/core/texts/query'
import {
  capitalize,
  censorEmail,
  censorWord,
  ensureString,
  getCodepointLength,
  pluralize,
  trimLastLetter,
  unprefix,
} from '../../app/core/texts/text'
import i18n from '../../app/core/texts/translation'

test.each([
  [capitalize('hELLO'), 'Hello'],
  [trimLastLetter('photos'), 'photo'],
  [censorWord('secret'), 's****t'],
  [censorWord('ab'), 'ab'],
  [censorEmail('anna@example.com'), 'a**a@e*********m'],
  [ensureString(1.5), '1.5'],
  [ensureString(undefined), 'null'],
  [getCodepointLength('a📷'), 2],
  [pluralize('Collection', 1), 'Collection'],
  [pluralize('Collection', 0), 'Collections'],
  [pluralize('Collection', -2), 'Collection'],
  [unprefix('keyed', 'keyedOnPress'), 'onPress'],
])('a text is %p', (result, expected) => expect(result).toBe(expected))

test.each([
  [999, 999],
  [-999, -999],
  [1000, '1k'],
  [1049, '1k'],
  [1250, '1.3k'],
  [-1500, '-1.5k'],
  [999_999, '1000k'],
  [1_999_999, '2M'],
  [1005, '1.01k', 2],
  [1000, '1kB', 1, byteShorthand],
  [2e30, '2000000Sp', 1, bigNumberShorthand],
])('%p is short as %p', (number, short, ...options: [number?, string[]?]) =>
  expect(shortenLargeNumber(number, ...options)).toBe(short),
)

test.each([
  [undefined, ''],
  [999, '<1KB'],
  [1000, '1KB'],
  [999_999, '999KB'],
  [1_000_000, '1.0MB'],
  [1_999_999, '1.9MB'],
  [1_999_999, '1.9', {}],
  [999, '<1KB', {}],
])('a file of %p bytes has the size %p', (bytes, size, ...options: [object?]) =>
  expect(fileSize(bytes, ...options)).toBe(size),
)

test('numbers have their commas and endings', () => {
  const numbers = [999, 1234567, 1234.5678].map(formatNumber)
  expect(numbers).toEqual(['999', '1,234,567', '1,234.5678'])
  const endings = [1, 2, 3, 4, 10, 11, 12, 13, 21, 22, 23, 111, 113].map((number) =>
    ordinalSuffix(number).replace('translation:common.numbers.ordinalization.', ''),
  )
  expect(endings.join(' ')).toBe(
    'one two few other other other other other one two few other other',
  )
})

test.each([
  ['de_de', '1.234.567', '1,3k'],
  ['fr_fr', '1\u202F234\u202F567', '1,3k'],
  ['zh_cn', '1,234,567', '1.3k'],
])('%s writes %p and %p', async (language, long, short) => {
  await i18n.changeLanguage(language)
  expect([formatNumber(1234567), shortenLargeNumber(1250)]).toEqual([long, short])
  await i18n.changeLanguage('en_us')
})

test.each([
  ['collectionMedia.:id', { id: 7 }, 'collectionMedia.7'],
  [':id/:id', { id: 7 }, '7/7'],
  [':id/:idea', { id: null }, 'null/:idea'],
  ['https://host/:constructor?a=:id|b', { id: 'a/b' }, 'https://host/:constructor?a=a/b|b'],
  [':id', undefined, ':id'],
])('%p with %p is %p', (template, values, filled) =>
  expect(interpolate(template, values)).toBe(filled),
)

test.each([
  ['/media/:id/tags', { id: '5#/../6?a&b' }, '/media/5%23%2F..%2F6%3Fa%26b/tags'],
  ['/search?query=:terms&page=:page', { terms: '..', page: 2 }, '/search?query=..&page=2'],
  ['http://localhost:8081/:id', { id: 'ü' }, 'http://localhost:8081/%C3%BC'],
  ['/media/:id', { id: '..' }, null],
  ['/media/:id', { id: '.' }, null],
  ['/media/:id/tags', { id: '' }, null],
  ['/media/:toString', {}, null],
])('a request for %p with %p goes to %p', (template, values, address) => {
  const build = () => path(template, values)
  if (address === null) expect(build).toThrow()
  else expect(build()).toBe(address)
})

test.each([
  [{ q: 0, s: 'a b' }, 'q&s=a%20b'],
  [{ a: { b: [1, null] }, c: {}, d: true }, 'a%5Bb%5D%5B0%5D=1&a%5Bb%5D%5B1%5D&d=true'],
  ['text', ''],
])('%j is written as %p', (record, query) => expect(stringify(record)).toBe(query))

test.each([
  ['', {}],
  ['?x=true&y=1.5&z=a%20b&flag&two=1=2', { x: true, y: 1.5, z: 'a b', flag: 0, two: 0 }],
  ['a=1&a=2&a[b]=3', { a: 1 }],
  ['a[b][c]=1&a[b][d]=x&l[0]=p&l[]=q', { a: { b: { c: 1, d: 'x' } }, l: ['p', 'q'] }],
  ['off=100%', { off: '100%' }],
])('%p is read as %j', (query, record) =>
  expect(JSON.parse(JSON.stringify(parse(query)))).toEqual(record),
)

test('a query can’t reach the prototype of all records', () => {
  parse(
    '__proto__[seen]=1&constructor[prototype][seen]=1&a[__proto__][seen]=1&l[0]=&l[__proto__][seen]=1',
  )
  expect({}).not.toHaveProperty('seen')
  expect([]).not.toHaveProperty('seen')
})

test.each([
  ['?auto=a%2Bb&w=1&h=2&dpr=2&flag', 500, undefined, '?auto=a%2Bb&dpr=2&flag&w=500'],
  ['?w=1&width=3', undefined, 4, '?width=3&h=4'],
  ['?w=1', undefined, undefined, ''],
  ['', 5, 6, '?w=5&h=6'],
])('a picture with %p, now %p by %p, has %p', (query, width, height, changed) =>
  expect(setImgixDimensions(`https://i/1.jpg${query}`, width, height)).toBe(
    `https://i/1.jpg${changed}`,
  ),
)
