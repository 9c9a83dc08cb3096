import { randomUUID } from 'expo-crypto'
import { Directory, File, FileMode, Paths, UploadType } from 'expo-file-system'

/** A form that ends with a file. */
export type Form = {
  url: string
  fields: Readonly<Record<string, string>>
  file: { path: string; name: string; mime: string }
}

const open = (path: string) => new File(path.startsWith('/') ? `file://${path}` : path)

/** The first bytes of a file that the user picked. */
export async function readStart(path: string, length: number): Promise<ArrayBuffer> {
  // Unless told, the package opens for writing too, which a file of another app doesn't allow.
  const file = open(path).open(FileMode.ReadOnly)
  try {
    return file.readBytes(length).buffer
  } finally {
    file.close()
  }
}

/** The system empties the folder of its picker by itself. */
export const releaseFile = (_path: string) => {}

/** Pickers keep files under names of their own, and a form sends the name on the disk. */
async function withName<Result>(
  path: string,
  filename: string,
  use: (file: File) => Promise<Result>,
) {
  const file = open(path)
  // Slashes lead to other folders, Android finds no file with a bracket or a bar, and a quote ends the name in the form.
  const name = filename.replace(/[/\\[\]|"]/g, '_')
  if (file.name === name) return use(file)
  const folder = new Directory(Paths.cache, `upload-${randomUUID()}`)
  folder.create()
  try {
    const named = new File(folder, name)
    await file.copy(named)
    return await use(named)
  } finally {
    folder.delete()
  }
}

/** Posts a form, the file straight from the disk. Gives the status of the answer; rejects when none came. */
export async function sendForm(
  { url, fields, file }: Form,
  onProgress: (percent: number) => void,
  signal: AbortSignal,
): Promise<number> {
  return withName(file.path, file.name, async (named) => {
    const { status } = await named.upload(url, {
      uploadType: UploadType.MULTIPART,
      parameters: { ...fields },
      fieldName: 'file',
      mimeType: file.mime,
      onProgress: ({ bytesSent, totalBytes }) => onProgress((bytesSent / totalBytes) * 100),
      // iOS sends on while another app is in front. It would wait for a connection for days, but the uploader gives up.
      sessionType: 'background',
      signal,
    })
    return status
  })
}
