import type * as phone from './pickedFiles'

/** Pickers give a page the address of a blob. */
const open = async (path: string) => (await fetch(path)).blob()

export const readStart: typeof phone.readStart = async (path, length) =>
  (await open(path)).slice(0, length).arrayBuffer()

/** An object URL keeps its file, which may be large, until it is revoked. */
export const releaseFile: typeof phone.releaseFile = (path) => URL.revokeObjectURL(path)

export const sendForm: typeof phone.sendForm = async (
  { url, fields, file },
  onProgress,
  signal,
) => {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.append(name, value)
  form.append('file', new File([await open(file.path)], file.name, { type: file.mime }))

  // `fetch` reports no upload progress.
  return new Promise((resolve, reject) => {
    signal.throwIfAborted()
    const request = new XMLHttpRequest()
    signal.addEventListener('abort', () => request.abort())
    request.upload.onprogress = ({ loaded, total }) => onProgress((loaded / total) * 100)
    request.onload = () => resolve(request.status)
    request.onerror = request.onabort = reject
    request.open('POST', url)
    request.send(form)
  })
}
