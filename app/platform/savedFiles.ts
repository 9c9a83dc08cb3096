import { Directory, File, Paths } from 'expo-file-system'
import { Platform } from 'react-native'

export type Download = {
  url: string
  /** What to call the file, with its ending. */
  name: string
  title?: string
  /** iOS: the user chooses a folder. The photo library doesn't take the largest videos. */
  toFiles?: boolean
  /** 0 to 100. It stays at 0 while the length is unknown. */
  onProgress: (percent: number) => void
}

let count = 0
const openFolder = () => {
  const folder = new Directory(Paths.cache, `files-${Date.now()}-${count++}`)
  folder.create()
  return folder
}

/**
 * Downloads a photo or video into the photo library, or into a folder that the user chooses. Returns its address on
 * this device; nothing if they choose no folder, and then nothing is kept. Rejects when the file can't be saved.
 */
export async function saveFile(download: Download): Promise<string | undefined> {
  const { url, name, title, toFiles, onProgress } = download
  const folder = openFolder()
  let isKept = false
  try {
    const transfer = File.createDownloadTask(url, new File(folder, name), {
      // A background session on iOS would wait for a connection for days, and report no failure.
      sessionType: 'foreground',
      onProgress: ({ bytesWritten, totalBytes }) =>
        onProgress(totalBytes > 0 ? (bytesWritten / totalBytes) * 100 : 0),
    })
    const file = await transfer.downloadAsync()
    if (!file) throw new Error('The download has ended early')
    if (isText(file)) throw new Error('A page came in place of the file')
    if (toFiles && Platform.OS === 'ios') {
      const { default: Share } = await import('react-native-share')
      const saving = Share.open({ title, urls: [file.uri], saveToFiles: true })
      // The app can't read the folder that the user chooses. It shares this copy, until iOS needs the space.
      isKept = await saving.then(() => true, refuseUnlessCancelled)
      return isKept ? file.uri : undefined
    }
    const { Asset } = await import('expo-media-library')
    return (await Asset.create(file.uri)).id
  } finally {
    if (!isKept) folder.delete()
  }
}

function refuseUnlessCancelled(error: { code?: string }) {
  if (error.code === 'CANCELLED') return false
  throw error
}

/** Whether a page or an error message came in place of the file: servers may send it with a success status. */
function isText(file: File) {
  const start = file.open()
  const [first] = String.fromCharCode(...start.readBytes(64))
    .replace(/^\xEF\xBB\xBF/, '')
    .trim()
  start.close()
  return first === '<' || first === '{'
}

async function open(address: string) {
  if (!address.startsWith('ph://')) return new File(address)
  const { Asset } = await import('expo-media-library')
  return new File(await new Asset(address).getUri())
}

/** The user may have deleted it. */
export const hasSavedFile = (address: string): Promise<boolean> =>
  open(address).then(
    (file) => file.exists,
    () => false,
  )

let shared: Directory | undefined

/** Other apps can't read the library: they get a copy, which stays until the next one is made. */
export async function copySavedFile(address: string, name: string): Promise<string> {
  const file = await open(address)
  if (shared?.exists) shared.delete()
  shared = openFolder()
  const copy = new File(shared, name)
  await file.copy(copy)
  return copy.uri
}
