import { lend } from '../ui/lend'

// What opens over media. Each comes when it is first opened: no screen has to carry it.

/** Saves and shares the medium `id`. */
export const DownloadSheet = lend(() => import('./DownloadSheet'), 'default')
/** Hides, reports or deletes the medium `id`. */
export const MediaActionSheet = lend(() => import('./MediaActionSheet'), 'default')
/** Asks whether the own upload `id` shall go while it is still processed. */
export const MediaDeleteSheet = lend(() => import('./MediaDeleteSheet'), 'MediaDeleteSheet')
