export type AppState = Record<string, unknown>
