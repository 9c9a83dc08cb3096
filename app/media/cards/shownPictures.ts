import { useEffect, useMemo } from 'react'

/** A cache of placeholders: the pictures that tiles show now, by the address from which each was fitted. */
const shown = new Map<string, string>()

/** For tiles: registers the picture that a tile shows, as the placeholder of a larger one. */
export function useAsPreview(uri?: string, fitted?: string) {
  useEffect(() => {
    if (!uri || !fitted) return
    shown.set(uri, fitted)
    return () => {
      if (shown.get(uri) === fitted) shown.delete(uri)
    }
  }, [uri, fitted])
}

/** For a larger picture: its placeholder, which can be drawn at once. It stays the same when the tile has gone. */
export const usePreview = (uri?: string) => useMemo(() => uri && (shown.get(uri) ?? uri), [uri])
