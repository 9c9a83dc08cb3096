import { File, FileMode, UploadType } from 'expo-file-system'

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

/** Posts a form, the file straight from the disk. Gives the status of the answer; rejects when none came. */
export async function sendForm(
  { url, fields, file }: Form,
  onProgress: (percent: number) => void,
  signal: AbortSignal,
): Promise<number> {
  const { status } = await open(file.path).upload(url, {
    uploadType: UploadType.MULTIPART,
    parameters: { ...fields },
    fieldName: 'file',
    mimeType: file.mime,
    onProgress: ({ bytesSent, totalBytes }) => onProgress((bytesSent / totalBytes) * 100),
    // In the background iOS would wait for a connection for days, without a word.
    sessionType: 'foreground',
    signal,
  })
  return status
}
