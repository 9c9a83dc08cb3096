import type { AlertActions } from './alerts'
import type { AuthActions } from './auth'
import type { NavigationActions } from './navigation'
import type { NetworkActions } from './network'
import type { SettingsActions } from './settings'
import type { StoreActions } from './store'
import type { TagsActions } from './tags'
import type { ToggleActions } from './toggles'
import type { UploadActions } from './uploads'
import type { WindowActions } from './window'

export * from './alerts'
export * from './auth'
export * from './navigation'
export * from './network'
export * from './settings'
export * from './shapes'
export * from './store'
export * from './tags'
export * from './toggles'
export * from './uploads'
export * from './window'

/** Every action of the app: its type, and what it carries. */
export interface Vocabulary
  extends AlertActions,
    AuthActions,
    NavigationActions,
    NetworkActions,
    SettingsActions,
    StoreActions,
    TagsActions,
    ToggleActions,
    UploadActions,
    WindowActions {}

export type ActionType = keyof Vocabulary

/** The action of a type; without one, any action. */
export type Action<T extends ActionType = ActionType> = {
  [K in T]: { readonly type: K } & Readonly<Vocabulary[K]>
}[T]

/** The types whose actions carry at least this. */
export type TypeWith<Fields> = {
  [K in ActionType]: Vocabulary[K] extends Fields ? K : never
}[ActionType]
