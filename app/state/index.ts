import type { AuthRecord, Settings } from '../core/actions'
import type { NavState } from '../core/navigation/state'

export type AppState = { readonly [slice: string]: unknown } & {
  readonly auth: AuthRecord | null
  readonly nav: NavState
  readonly settings: Readonly<Partial<Settings>>
}
