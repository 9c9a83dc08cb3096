/** The size in which each picture was shown last, by the address of the picture. */
const loaded = new Map<string, string>()

export const keepLoaded = (uri: string, fitted: string) => void loaded.set(uri, fitted)

/** What a tile has loaded can stand in at once for a larger picture. */
export const getLoadedPicture = (uri: string) => loaded.get(uri) ?? uri
