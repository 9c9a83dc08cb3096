import { rmSync } from 'node:fs'
import { join } from 'node:path'
import type { Id } from '../app/core/api'
import { createFaults } from './control/faults'
import { createPictures } from './files/pictures'
import type { Target } from './files/uploads'
import type { Settings } from './settings'
import { createWorld } from './world/seed'
import type { World } from './world/world'

/** What one running server holds besides its settings. `reset` gives it back as it was at the start. */
export type Service = {
  settings: Settings
  pictures: ReturnType<typeof createPictures>
  world: World
  /** From token to user. */
  sessions: Map<string, Id>
  /** Places for files, by the last part of their address. */
  targets: Map<string, Target>
  faults: ReturnType<typeof createFaults>
  maintenance: boolean
  /** Requests in their order, and what the analytics collector received. */
  requests: LoggedRequest[]
  events: unknown[]
}

export type LoggedRequest = {
  method: string
  path: string
  query: Record<string, string | string[]>
  body: unknown
  status: number | null
  signed_in_as: Id | null
  language: string | null
  client_type: string | null
  client_version: string | null
  api_key: string | null
  time: string
}

const untouched = (settings: Settings) => ({
  world: createWorld(settings),
  sessions: new Map<string, Id>(),
  targets: new Map<string, Target>(),
  faults: createFaults(),
  maintenance: false,
  requests: [],
  events: [],
})

export function createService(settings: Settings): Service {
  process.once('exit', () => rmSync(settings.uploads, { recursive: true, force: true }))
  return {
    settings,
    pictures: createPictures(join(settings.cache, 'pictures')),
    ...untouched(settings),
  }
}

export const reset = (service: Service) => {
  Object.assign(service, untouched(service.settings))
}
