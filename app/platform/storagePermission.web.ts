import type * as phone from './storagePermission'

/** Browsers ask the user themselves, if at all. */
export const canSaveDownloads: typeof phone.canSaveDownloads = async () => true
export const canOpenDownloads: typeof phone.canOpenDownloads = async () => true
