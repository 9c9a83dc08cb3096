import { openShelf } from './shelf'
import type * as phone from './storage'

/** IndexedDB: local storage holds too little, and stops the page while it writes. */
export const storage: typeof phone.storage = openShelf<string>('ombrix', 'texts')
