import { tmpdir } from 'node:os'
import { join } from 'node:path'

export type Settings = {
  /** The password of all seeded accounts. */
  password: string
  /** Seconds until an upload is approved, and until a new account is confirmed. */
  review: number
  confirmation: number
  /** A long feed, a community with many posts, and a fine grain over every picture. */
  benchmark: boolean
  /** Values of the remote configuration that differ from the usual ones. */
  config: Readonly<Record<string, string>>
  /** Holds prepared pictures. */
  cache: string
  /** Holds uploaded files, for as long as the process runs. */
  uploads: string
}

/** Settings come from the environment, or from whoever starts a server in code. */
export function readSettings(given: Partial<Settings> = {}): Settings {
  const { env } = process
  return {
    password: env['OMBRIX_PASSWORD'] ?? 'ombrix-demo',
    review: Number(env['OMBRIX_REVIEW'] ?? 20),
    confirmation: Number(env['OMBRIX_CONFIRMATION'] ?? 60),
    benchmark: env['OMBRIX_BENCHMARK'] === 'true',
    cache: join(__dirname, '../node_modules/.cache/ombrix'),
    uploads: join(tmpdir(), `ombrix-uploads-${process.pid}`),
    ...given,
    config: { ...configFrom(env), ...given.config },
  }
}

/** Printed at the start: how to sign in. */
export const describeSignIn = ({ password } = readSettings()) =>
  `Sign in as maya@example.com with the password ${password}`

const configFrom = (env: NodeJS.ProcessEnv) =>
  Object.fromEntries(
    Object.entries(env).flatMap(([key, value]) =>
      key.startsWith('base_') && value !== undefined ? [[key, value]] : [],
    ),
  )
