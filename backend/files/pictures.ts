import { createHash, randomUUID } from 'node:crypto'
import { existsSync } from 'node:fs'
import { mkdir, rename } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import sharp, { type Sharp } from 'sharp'
import type { Focus } from '../world/samples'

// Many small pictures are asked for at once: one thread for each is faster than all threads for one.
sharp.concurrency(1)

export type Original = {
  /** Without a file, a neutral area is drawn. */
  file?: string
  /** The size of the whole picture in pixels. The file is cropped to this format, and enlarged if it is smaller. */
  width: number
  height: number
  focus: Focus
  /** A fine grain, so that no part of a picture looks empty. */
  grain?: boolean
}
/** In pixels. If only one is given, the picture keeps its aspect ratio. */
type Asked = { width?: number; height?: number }
type Size = { width: number; height: number }
type Area = Size & { left: number; top: number }

/** Makes pictures of the asked size. `folder` is their cache, which all servers share. */
export function createPictures(folder: string) {
  const making = new Map<string, Promise<string>>()

  return (original: Original, asked: Asked): Promise<string> => {
    const size = fit(original, asked)
    const key = createHash('sha1')
      .update(JSON.stringify([original, size]))
      .digest('hex')
    const file = join(folder, key.slice(0, 2), `${key}.jpg`)
    if (existsSync(file)) return Promise.resolve(file)
    const begun = making.get(file)
    if (begun) return begun
    const made = write(file, original, size).finally(() => making.delete(file))
    making.set(file, made)
    return made
  }
}

/** The size to draw, which never exceeds the original. If both sides are given, the picture is cropped to them. */
function fit(original: Size, { width, height }: Asked): Size {
  const ratio = original.width / original.height
  if (width && height) {
    const shrink = Math.min(1, original.width / width, original.height / height)
    return whole({ width: width * shrink, height: height * shrink })
  }
  const wide = Math.min(original.width, width ?? (height ? height * ratio : original.width))
  return whole({ width: wide, height: wide / ratio })
}

const whole = ({ width, height }: Size): Size => ({
  width: Math.max(1, Math.round(width)),
  height: Math.max(1, Math.round(height)),
})

/** Another server may read the folder meanwhile, so a picture gets its name only when it is whole. */
async function write(file: string, original: Original, size: Size) {
  const unfinished = `${file}.${randomUUID()}.part`
  await mkdir(dirname(file), { recursive: true })
  const picture = original.file ? await cut(original.file, original, size) : plain(size, '#808080')
  const isGrainy = original.grain && Math.min(size.width, size.height) >= GRAIN
  await (isGrainy ? addGrain(picture) : picture).jpeg({ quality: 76 }).toFile(unfinished)
  await rename(unfinished, file)
  return file
}

/** Shrinks the whole file before it is cropped, since decoders are fast at that. */
async function cut(file: string, { width, height, focus }: Original, size: Size) {
  const { autoOrient: whole } = await sharp(file).metadata()
  const original = largest({ ...whole, left: 0, top: 0 }, width / height, focus, whole)
  const part = largest(original, size.width / size.height, focus, whole)
  const scale = Math.max(size.width / part.width, size.height / part.height)
  const shrunk = {
    width: Math.max(size.width, Math.round(whole.width * scale)),
    height: Math.max(size.height, Math.round(whole.height * scale)),
  }
  return sharp(file)
    .autoOrient()
    .resize({ ...shrunk, fit: 'fill' })
    .extract({
      ...size,
      left: Math.min(Math.round(part.left * scale), shrunk.width - size.width),
      top: Math.min(Math.round(part.top * scale), shrunk.height - size.height),
    })
}

/** The largest part of an area that has this format, as near to the focus as it goes. */
function largest(area: Area, ratio: number, [x, y]: Focus, whole: Size): Area {
  const width = Math.min(area.width, area.height * ratio)
  const height = width / ratio
  const place = (middle: number, length: number, start: number, room: number) =>
    Math.max(start, Math.min(middle - length / 2, start + room - length))
  return {
    width,
    height,
    left: place(x * whole.width, width, area.left, area.width),
    top: place(y * whole.height, height, area.top, area.height),
  }
}

const plain = ({ width, height }: Size, background: string) =>
  sharp({ create: { width, height, channels: 3, background } })

const GRAIN = 64

const addGrain = (picture: Sharp) =>
  picture.composite([
    {
      tile: true,
      input: {
        create: {
          width: GRAIN,
          height: GRAIN,
          channels: 3,
          background: '#808080',
          noise: { type: 'gaussian', mean: 128, sigma: 24 },
        },
      },
      blend: 'soft-light',
    },
  ])
