import { delay } from 'es-toolkit'
import { Platform } from 'react-native'
import { toReadable } from './readablePhoto'

/** A photo or video that the user chose, with its size as it is seen. One that can't be uploaded has no width. */
export type PickedMedia = {
  path: string
  filename?: string
  mime: string
  width: number
  height: number
  /** Bytes. */
  size?: number
}

type Options = {
  kind: 'any' | 'photo' | 'video'
  /** The most that may be chosen. Browsers can't keep to it. */
  limit: number
}

/** Android's picker refuses to offer more. */
const PICKER_LIMIT = 100

/**
 * Milliseconds that an iPhone's picker needs to leave: it answers when it begins to, and tells nobody when it has gone. A
 * sheet over the whole app that closes meanwhile would dismiss the picker in its own place, and stay: invisible, and
 * taking every touch (React Native's issue 54856).
 */
const LEAVING_TIME = 700

const waitUntilGone = () => (Platform.OS === 'ios' ? delay(LEAVING_TIME) : undefined)

const mediaTypes = { any: ['images', 'videos'], photo: ['images'], video: ['videos'] } as const

/** Lets the user choose photos and videos, or none. `denied`: the app has no permission to see them. */
export async function pickMedia({
  kind,
  limit,
}: Options): Promise<readonly PickedMedia[] | 'denied'> {
  const { launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode } = await import(
    'expo-image-picker'
  )
  try {
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: [...mediaTypes[kind]],
      allowsMultipleSelection: true,
      selectionLimit: Math.min(limit, PICKER_LIMIT),
      orderedSelection: true,
      // With a lower quality the phone re-encodes photos, and drops the metadata that the photographer wrote.
      quality: 1,
      // Asks an iPhone for JPEG.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    }).finally(waitUntilGone)
    const files = (assets ?? []).map(
      ({ uri, type, mimeType, fileName, fileSize, width, height }): PickedMedia => ({
        path: uri,
        mime: mimeType ?? (type === 'video' ? 'video/mp4' : 'image/jpeg'),
        width: Math.max(0, width),
        height: Math.max(0, height),
        ...(fileName && { filename: fileName }),
        ...(fileSize && { size: fileSize }),
      }),
    )
    const readable: PickedMedia[] = []
    // One after the other: many large photos at once could take all memory.
    for (const file of files) readable.push(await toReadable(file))
    return readable
  } catch (error) {
    if (isDenial(error)) return 'denied'
    throw error
  }
}

const isDenial = (error: unknown) =>
  error instanceof Error && 'code' in error && /PERMISSION/.test(String(error.code))
