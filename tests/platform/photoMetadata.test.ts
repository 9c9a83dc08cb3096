import { readPhotoMetadata } from '../../app/platform/photoMetadata'

const asBytes = (text: string) => Buffer.from(text).toString('latin1')

test.each<[string, object, object]>([
  ['no metadata', {}, { keywords: [], title: undefined }],
  ['the first title that says something', { ObjectName: '', Caption: 'Sea' }, { title: 'Sea' }],
  ['UTF-8 that was taken for letters', { Keywords: [asBytes('café')] }, { keywords: ['café'] }],
  ['letters that are no UTF-8', { Keywords: ['café', '海'] }, { keywords: ['café', '海'] }],
])('a picker hands over %s', async (_, iptc, metadata) => {
  expect(await readPhotoMetadata('', { '{IPTC}': iptc })).toMatchObject(metadata)
})

/** A photo that is nothing but its metadata, by the number of each entry. */
function photo(metadata: [number: number, text: string][]) {
  const size = (length: number) => [length >> 8, length & 255]
  const records = metadata.flatMap(([number, text]) => {
    const bytes = [...Buffer.from(text)]
    return [0x1c, 2, number, ...size(bytes.length), ...bytes]
  })
  const block = [...Buffer.from('8BIM'), 4, 4, 0, 0, 0, 0, ...size(records.length), ...records]
  const segment = [...Buffer.from('Photoshop 3.0\0'), ...block]
  const file = [0xff, 0xd8, 0xff, 0xed, ...size(segment.length + 2), ...segment, 0xff, 0xd9]
  return `data:image/jpeg;base64,${Buffer.from(file).toString('base64')}`
}

test('metadata is read from the file when the picker has none', async () => {
  const path = photo([
    [5, 'Quiet dunes'],
    [25, 'desert'],
    [25, 'café'],
  ])
  expect(await readPhotoMetadata(path)).toEqual({
    title: 'Quiet dunes',
    keywords: ['desert', 'café'],
  })
})
