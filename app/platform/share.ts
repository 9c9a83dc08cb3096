import { File, Paths } from 'expo-file-system'
import { NativeModules, Platform } from 'react-native'
import type { ShareOptions } from 'react-native-share'
import { copySavedFile } from './savedFiles'
import type { ShareApp, SharedFile, SharedLink, Sharing, Story } from './share.types'

/** Whether this device can hand on a link, a saved file, or a file straight to one app. */
export const canShare = (_what: 'link' | 'file' | 'app'): boolean => true

const load = () => import('react-native-share')

/** Opens the system's sheet for a link. Where there is none, the link is copied. */
export const share = ({ url, title }: SharedLink): Promise<Sharing | 'copied'> =>
  openSheet({ url, title })

/** Hands a saved file to the app that the user chooses in the system's sheet. */
export const shareFile = async ({ address, name, title, type }: SharedFile): Promise<Sharing> =>
  openSheet({
    url: await copySavedFile(address, name),
    title,
    type,
    // The file is in the photo library already.
    excludedActivityTypes: ['com.apple.UIKit.activity.SaveToCameraRoll'],
  })

/** Opens the system's sheet, for whatever it is to hand on. Android reports each as cancelled, so there all count. */
export async function openSheet(options: ShareOptions): Promise<Sharing> {
  const { default: Share } = await load()
  const { success } = await Share.open({ ...options, failOnCancel: false })
  return success || Platform.OS === 'android' ? 'shared' : 'dismissed'
}

/** Hands a saved file straight to one app. Rejects when that app isn't there. */
export async function shareFileTo(app: ShareApp, file: SharedFile, story: Story): Promise<void> {
  const { default: Share, Social } = await load()
  const { address, name, title, type } = file
  // An iPhone's Instagram reads the photo library itself.
  const isInLibrary = app === 'ig_feed' && Platform.OS === 'ios'
  const url = isInLibrary ? address : await copySavedFile(address, name)

  switch (app) {
    case 'plimo':
      return handOver('PlimoShareModule', { url, caption: title, type })
    case 'facebook_reels':
      return handOver('FacebookReelsShareModule', { backgroundVideo: url, appId: story.appId })
    case 'ig_feed':
      await Share.shareSingle({ social: Social.Instagram, url, title, type })
      return
    case 'ig_story':
      await Share.shareSingle({
        ...story,
        social: Social.InstagramStories,
        title,
        stickerImage: await fetchPicture(story.stickerImage),
        ...(type === 'video/mp4' ? { backgroundVideo: url } : { backgroundImage: url }),
      })
  }
}

type DirectModule = {
  shareSingle: (options: object, onError: (error: unknown) => void, onDone: () => void) => void
}

/** Calls one of the native modules that this repository doesn't have. They call back exactly once. */
const handOver = (name: string, options: object) =>
  new Promise<void>((resolve, reject) => {
    const module: DirectModule | undefined = NativeModules[name]
    if (module) module.shareSingle(options, reject, resolve)
    else reject(new Error(`There is no ${name}`))
  })

/** Stories take a sticker only from the device, and do without it when it can't be downloaded. */
const fetchPicture = (url: string) =>
  File.downloadFileAsync(url, new File(Paths.cache, 'sticker.png'), { idempotent: true }).then(
    ({ uri }) => uri,
    // Both systems ignore undefined. An empty string crashes the app on an iPhone.
    () => undefined,
  )
