import { createHash } from 'node:crypto'
import { existsSync } from 'node:fs'
import { mkdir, rename } from 'node:fs/promises'
import { join } from 'node:path'
import sharp, { type Sharp } from 'sharp'

/** Points. Either may be missing: the other one then keeps the proportions. */
export type Size = { width?: number; height?: number }

export type Original = {
  /** Nothing stands in for it but a neutral area. */
  file?: string
  /** Pixels of the whole picture. A sample is cropped to this format; larger than the sample, it is enlarged. */
  width: number
  height: number
  /** A fine grain, so that no part of a picture looks empty. */
  grain?: boolean
}

/** Makes pictures of the asked size, each once: they stay in `folder`, which every server shares. */
export function createPictures(folder: string) {
  const making = new Map<string, Promise<string>>()

  function once(key: string, make: () => Promise<Sharp>) {
    const name = createHash('sha1').update(key).digest('hex')
    const file = join(folder, name.slice(0, 2), `${name}.jpg`)
    if (existsSync(file)) return Promise.resolve(file)
    const begun = making.get(file)
    if (begun) return begun
    const made = write(file, make).finally(() => making.delete(file))
    making.set(file, made)
    return made
  }

  /** The part of a sample that shows, at the sample's own size. All asked sizes come from it. */
  function cut({ file, width, height }: Original) {
    return once(`cut ${file} ${width}x${height}`, async () => {
      if (!file)
        return sharp({ create: { width, height, channels: 3, background: '#808080' } }).jpeg()
      const image = sharp(file).autoOrient()
      const { autoOrient } = await image.metadata()
      const scale = Math.min(autoOrient.width / width, autoOrient.height / height)
      const size = { width: Math.round(width * scale), height: Math.round(height * scale) }
      return image.resize({ ...size, fit: 'cover', position: 'attention' }).jpeg({ quality: 88 })
    })
  }

  return (original: Original, asked: Size) => {
    const { width, height } = fit(original, asked)
    const { grain } = original
    return once(
      `${original.file} ${original.width}x${original.height} ${width}x${height} ${grain}`,
      async () => {
        const image = sharp(await cut(original)).resize({
          width,
          height,
          fit: 'cover',
          position: 'entropy',
        })
        return (grain ? addGrain(image, width, height) : image).jpeg({ quality: 76 })
      },
    )
  }
}

/** Never larger than the original. Both sides together crop to exactly this size. */
function fit(original: Size & { width: number; height: number }, { width, height }: Size) {
  const ratio = original.width / original.height
  if (width && height) {
    const shrink = Math.min(1, original.width / width, original.height / height)
    return { width: Math.round(width * shrink), height: Math.round(height * shrink) }
  }
  const wide = Math.min(original.width, width ?? (height ? height * ratio : original.width))
  return { width: Math.max(1, Math.round(wide)), height: Math.max(1, Math.round(wide / ratio)) }
}

const addGrain = (image: Sharp, width: number, height: number) =>
  image.composite([
    {
      input: {
        create: {
          width,
          height,
          channels: 3,
          background: '#808080',
          noise: { type: 'gaussian', mean: 128, sigma: 24 },
        },
      },
      blend: 'soft-light',
    },
  ])

/** Another server may read the folder meanwhile, so a file appears under its name only when it is whole. */
async function write(file: string, make: () => Promise<Sharp>) {
  const unfinished = `${file}.${process.pid}.part`
  await mkdir(join(file, '..'), { recursive: true })
  await (await make()).toFile(unfinished)
  await rename(unfinished, file)
  return file
}
