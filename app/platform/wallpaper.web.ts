import type * as phone from './wallpaper'

export const canSetWallpaper: typeof phone.canSetWallpaper = false
export const setWallpaper: typeof phone.setWallpaper = async () => false
