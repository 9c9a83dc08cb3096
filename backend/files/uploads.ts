import { randomUUID } from 'node:crypto'
import { rm } from 'node:fs/promises'
import sharp from 'sharp'
import type { AvatarTarget, Id } from '../../app/core/api'
import { forbidden, invalid } from '../answer'
import { type Routes, type SignedCall, text } from '../call'
import { HOUR } from '../world/time'
import type { MediumRecord } from '../world/world'
import { readForm } from './form'

/** A place for one file, handed out before it is sent. */
export type Target = {
  userId: Id
  kind: MediumRecord['kind']
  fields: Readonly<Record<string, string>>
  expiresAt: number
  /** What arrived there last. */
  sent?: { file: string; filename: string }
}

export const uploadTargets: Routes = {
  'POST /upload-target/:key': async ({ service, params, request }) => {
    const target = service.targets.get(params['key'] ?? '')
    const { fields, file, filename } = await readForm(request, service.settings.uploads)
    const isMeant =
      target &&
      target.expiresAt > Date.now() &&
      Object.entries(target.fields).every(([name, value]) => fields[name] === value)
    if (!isMeant) {
      await rm(file)
      throw forbidden()
    }
    target.sent = { file, filename }
  },
}

export function createTarget(
  { service, me, origin }: SignedCall,
  key: string,
  kind: Target['kind'] = 'photo',
) {
  const fields = { key, signature: randomUUID() }
  service.targets.set(key, { userId: me.id, kind, fields, expiresAt: Date.now() + HOUR })
  return { upload_url: `${origin}/upload-target/${key}`, fields }
}

/** What the caller sent to a target of their own. */
export function takeSent({ service, me }: SignedCall, key: string) {
  const target = service.targets.get(key)
  if (!target?.sent || target.userId !== me.id) throw invalid('The file has not arrived yet.')
  return { ...target.sent, kind: target.kind }
}

export function avatarTarget(call: SignedCall): AvatarTarget {
  const name = `${randomUUID()}.jpg`
  return { ...createTarget(call, name), file_name: name }
}

/** Each avatar has an address of its own, so that no old picture is shown. */
export async function takeAvatar(call: SignedCall) {
  const name = text(call.body['file_name'])
  const { file } = takeSent(call, name)
  await readPicture(file)
  call.me.avatar = name.replace(/\.jpg$/, '')
}

/** The main colour, and the size after the rotation that the camera has noted in the file. */
export async function readPicture(file: string) {
  try {
    const image = sharp(file)
    const { autoOrient } = await image.metadata()
    const { dominant } = await image.stats()
    return { ...autoOrient, color: [dominant.r, dominant.g, dominant.b] as const }
  } catch {
    throw invalid('This picture could not be read.')
  }
}
