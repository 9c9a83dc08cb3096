import type { AlertActions } from './alerts'

export * from './alerts'
export * from './shapes'

/** Every action of the app: its type, and what it carries. */
export interface Vocabulary extends AlertActions {}

export type ActionType = keyof Vocabulary

/** The action of a type; without one, any action. */
export type Action<T extends ActionType = ActionType> = {
  [K in T]: { readonly type: K } & Readonly<Vocabulary[K]>
}[T]

/** The types whose actions carry at least this. */
export type TypeWith<Fields> = {
  [K in ActionType]: Vocabulary[K] extends Fields ? K : never
}[ActionType]
