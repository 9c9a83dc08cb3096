import { openIndexedStore } from './indexedStore'
import type * as phone from './storage'

/** IndexedDB: local storage holds too little, and stops the page while it writes. */
export const storage: typeof phone.storage = openIndexedStore<string>('ombrix', 'texts')
