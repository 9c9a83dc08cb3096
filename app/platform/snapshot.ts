import type { View } from 'react-native'
import { captureRef, releaseCapture } from 'react-native-view-shot'
import { copySavedFile } from './savedFiles'
import { openSheet } from './share'
import type { Sharing } from './share.types'

/** The picture of a view, as a file on this device. */
export type Snapshot = {
  /** Hands it to the app that the user chooses. Where there is no sheet for that, it is saved. */
  share: (name: string, title: string) => Promise<Sharing | 'saved'>
  release: () => void
}

/** `typeface`: `@font-face` rules for the letters in the picture. Phones need none. */
export async function takeSnapshot(
  view: View,
  _typeface: () => Promise<string>,
): Promise<Snapshot> {
  const file = await captureRef(view, { format: 'jpg', quality: 1 })
  // iPhones return a path without "file://".
  const address = file.startsWith('/') ? `file://${file}` : file
  return {
    // Shares a copy: the chosen app may read it long after the story was closed.
    share: async (name, title) =>
      openSheet({ url: await copySavedFile(address, name), title, type: 'image/jpeg' }),
    release: () => releaseCapture(file),
  }
}
