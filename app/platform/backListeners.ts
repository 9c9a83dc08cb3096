import type { BackListener } from './back.types'

const listeners: BackListener[] = []

/** The latest listener is asked first: it belongs to what lies on top. Returns an unsubscribe function. */
export function addBackListener(listener: BackListener): () => void {
  listeners.push(listener)
  return () => {
    const index = listeners.lastIndexOf(listener)
    if (index >= 0) listeners.splice(index, 1)
  }
}

export const hasBackListener = () => listeners.length > 0
export const askBackListeners = () => [...listeners].reverse().some((listener) => listener())
