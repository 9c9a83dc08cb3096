import type * as phone from './mediaPicker'

const photos = ['image/jpeg', 'image/png', 'image/webp']
const accepted = { any: [...photos, 'video/*'], photo: photos, video: ['video/*'] }

/** Browsers open a file picker only while they handle a press, so nothing may be awaited before. */
export const pickMedia: typeof phone.pickMedia = async ({ kind }) => {
  const files = await chooseFiles(accepted[kind])
  const picked: phone.PickedMedia[] = []
  // One after the other: many large photos at once could take all memory.
  for (const file of files) picked.push(await read(file, kind))
  return picked
}

export function chooseFiles(types: readonly string[], { single = false } = {}) {
  const input = document.createElement('input')
  input.type = 'file'
  input.multiple = !single
  input.accept = types.join()
  input.hidden = true
  return new Promise<readonly File[]>((resolve) => {
    const finish = () => {
      input.remove()
      resolve([...(input.files ?? [])])
    }
    input.addEventListener('change', finish)
    input.addEventListener('cancel', finish)
    document.body.append(input)
    input.click()
  })
}

const unreadable = { width: 0, height: 0 }

/** People can choose files of other types all the same, and a file's ending may not fit its contents. */
async function read(file: File, kind: keyof typeof accepted): Promise<phone.PickedMedia> {
  const { name: filename, type: mime, size } = file
  const isVideo = mime.startsWith('video/')
  const isWanted = isVideo ? kind !== 'photo' : kind !== 'video' && photos.includes(mime)
  const path = URL.createObjectURL(file)
  const measure = isVideo ? measureVideo : measurePhoto
  return { path, filename, mime, size, ...(isWanted ? await measure(path) : unreadable) }
}

type Size = { width: number; height: number }

export const measurePhoto = (path: string) =>
  new Promise<Size>((resolve) => {
    const photo = new Image()
    photo.onload = () => resolve({ width: photo.naturalWidth, height: photo.naturalHeight })
    photo.onerror = () => resolve(unreadable)
    photo.src = path
  })

const measureVideo = (path: string) =>
  new Promise<Size>((resolve) => {
    const video = document.createElement('video')
    const finish = (size: Size) => {
      resolve(size)
      // Frees the player: browsers allow only a few at once.
      video.removeAttribute('src')
      video.load()
    }
    video.preload = 'metadata'
    video.onloadedmetadata = () => finish({ width: video.videoWidth, height: video.videoHeight })
    video.onerror = () => resolve(unreadable)
    video.src = path
  })
