import { randomUUID } from 'node:crypto'
import { createWriteStream } from 'node:fs'
import { mkdir, rm } from 'node:fs/promises'
import type { IncomingMessage } from 'node:http'
import { join } from 'node:path'
import type { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import Busboy from '@fastify/busboy'
import { invalid, Refusal } from '../answer'

export type Form = { fields: Readonly<Record<string, string>>; file: string; filename: string }

/** Reads a form with one file to its end, and leaves the file in `folder`. */
export async function readForm(request: IncomingMessage, folder: string): Promise<Form> {
  const type = request.headers['content-type']
  if (!type?.startsWith('multipart/form-data')) throw invalid('This is not a form with a file.')
  await mkdir(folder, { recursive: true })

  const fields: Record<string, string> = {}
  const files: { path: string; filename: string; part: Readable; saved: Promise<void> }[] = []
  try {
    const form = Busboy({ headers: { ...request.headers, 'content-type': type } })
    form.on('field', (name, value) => {
      fields[name] = value
    })
    form.on('file', (_, part, filename) => {
      const path = join(folder, randomUUID())
      const saved = pipeline(part, createWriteStream(path))
      // It is awaited only after the form has ended: until then, a failure would count as unhandled.
      saved.catch(() => {})
      files.push({ path, filename, part, saved })
    })
    await pipeline(request, form)
  } catch {
    // A file that was still arriving would wait for its rest for ever.
    for (const { part } of files) part.destroy()
    await Promise.allSettled(files.map(({ saved }) => saved))
    await Promise.all(files.map(({ path }) => rm(path, { force: true })))
    throw new Refusal(400, 'The form could not be read.')
  }
  await Promise.all(files.map(({ saved }) => saved))

  const [file, ...others] = files
  await Promise.all(others.map(({ path }) => rm(path)))
  if (!file) throw invalid('The file is missing.')
  return { fields, file: file.path, filename: file.filename }
}
