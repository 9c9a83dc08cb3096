import type { AuthRecord, Settings } from '../core/actions'

export type AppState = { readonly [slice: string]: unknown } & {
  readonly auth: AuthRecord | null
  readonly settings: Readonly<Partial<Settings>>
}
