import { isString } from 'es-toolkit'
import { loadExifReader } from './exifReader'
import { readStart } from './pickedFiles'

/** The IPTC metadata of a photo: what the photographer wrote into it. */
export type PhotoMetadata = { keywords: readonly string[]; title?: string }

/** Bytes to read. The metadata stands at the start of the file. */
const HEADER_SIZE = 256 * 1024
const TITLES = ['ObjectName', 'Caption', 'Caption/Abstract', 'Title', 'Headline', 'Description']

type Fields = Readonly<Record<string, unknown>>

/** Some pickers hand over the metadata with a photo; else it is read from its file. Most have none. */
export async function readPhotoMetadata(
  path: string,
  exif?: Fields | null,
): Promise<PhotoMetadata> {
  const picked = exif?.['{IPTC}']
  const fields = isRecord(picked) ? picked : await readFields(path).catch((): Fields => ({}))
  const texts = (name: string) => [fields[name]].flat().filter(isString).map(decode)
  return { keywords: texts('Keywords'), title: TITLES.flatMap(texts).find(Boolean) }
}

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null

async function readFields(path: string): Promise<Fields> {
  const { load } = await loadExifReader()
  const { iptc = {} } = load(await readStart(path, HEADER_SIZE), { expanded: true })
  const fields: [string, Bytes | Bytes[]][] = Object.entries(iptc)
  return Object.fromEntries(
    fields.map(([name, tags]) => [
      name.replace(' ', ''),
      [tags].flat().map(({ value }) => String.fromCharCode(...value)),
    ]),
  )
}
type Bytes = { value: readonly number[] }

/** Pickers and files give UTF-8 as one character per byte. Texts in other encodings stay as they are. */
function decode(text: string) {
  const codes = Array.from(text, (letter) => letter.charCodeAt(0))
  if (codes.some((code) => code > 255)) return text
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(Uint8Array.from(codes))
  } catch {
    return text
  }
}
