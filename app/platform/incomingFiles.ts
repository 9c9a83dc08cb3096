import { randomUUID } from 'expo-crypto'
import { Directory, File, Paths } from 'expo-file-system'
import type { ResolvedSharePayload } from 'expo-sharing'
import { Image, Platform } from 'react-native'
import { expo } from '../../app.json'
import { onLink } from './links'
import type { PickedMedia } from './mediaPicker'
import { toReadable } from './readablePhoto'

/** A file that another app has shared. One that is no photo or video, or can't be read, has no width. */
export type IncomingFile = PickedMedia

/** The app's copies of shared files. The system may delete them when it needs the space. */
const getFolder = () => new Directory(Paths.cache, 'incoming')

/** Calls the listener for each share, also for the one that launched the app. Returns an unsubscribe function. */
export function onIncomingFiles(listener: (files: readonly IncomingFile[]) => void): () => void {
  // Files from an earlier run of the app are no longer needed.
  const folder = getFolder()
  if (folder.exists) folder.delete()

  const look = async () => {
    const files = await takeFiles()
    if (files) listener(files)
  }
  look()
  // Each share opens the app by a link.
  return onLink(look)
}

async function takeFiles(): Promise<readonly IncomingFile[] | undefined> {
  const sharing = await import('expo-sharing')
  try {
    if (!sharing.getSharedPayloads().length) return
    const payloads = await sharing.getResolvedSharedPayloadsAsync()
    // The files must be moved before the package deletes its copies.
    const files = await Promise.all(payloads.filter(isHandedOver).map(keep))
    sharing.clearSharedPayloads()
    return files
  } catch (error) {
    console.warn('What another app has shared can’t be read:', error)
    // Otherwise the same share would come again at each start.
    sharing.clearSharedPayloads()
    return []
  }
}

/**
 * On Android the sender names an address, which is read with the rights of this app: one in its own storage would
 * give away what is private. A number may stand before the owner, for another profile of the phone.
 */
function isHandedOver({ value }: ResolvedSharePayload) {
  if (Platform.OS !== 'android') return true
  const owner = /^content:\/\/(?:\d+@)?([\w.-]+)\//.exec(value)?.[1]
  return owner !== undefined && !owner.startsWith(expo.android.package)
}

async function keep(payload: ResolvedSharePayload): Promise<IncomingFile> {
  const { contentUri, contentMimeType, mimeType, originalName } = payload
  const mime = contentMimeType ?? mimeType ?? ''
  const measure = /^image\//.test(mime) ? measurePhoto : /^video\//.test(mime) ? measureVideo : null
  const refused = { path: '', mime, width: 0, height: 0 }
  // A link to a photo is no file.
  if (!contentUri?.startsWith('file:') || !measure) return refused
  try {
    const folder = new Directory(getFolder(), randomUUID())
    folder.create({ intermediates: true })
    // Some names can't be read again, so only the ending is kept: systems tell the type of a video by it.
    const file = new File(folder, `file${/\.\w+$/.exec(contentUri)?.[0] ?? ''}`)
    await new File(contentUri.replace(/^file:\/*/, 'file:///')).move(file)
    const filename = originalName ?? undefined
    return await toReadable({ path: file.uri, filename, mime, ...(await measure(file.uri)) })
  } catch {
    return refused
  }
}

type Size = { width: number; height: number }

/** The size as displayed, after the rotation that the EXIF data asks for. */
const measurePhoto = (path: string): Promise<Size> => Image.getSize(path)

async function measureVideo(path: string): Promise<Size> {
  const { createVideoPlayer } = await import('expo-video')
  const player = createVideoPlayer(path)
  try {
    await new Promise<void>((resolve, reject) => {
      player.addListener('statusChange', ({ status, error }) => {
        if (status === 'readyToPlay') resolve()
        if (status === 'error') reject(error)
      })
    })
    const [frame] = await player.generateThumbnailsAsync(0)
    return { width: frame?.width ?? 0, height: frame?.height ?? 0 }
  } finally {
    player.release()
  }
}
