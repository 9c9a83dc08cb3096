import { createStore, del, get, promisifyRequest } from 'idb-keyval'
import type * as phone from './storage'

const texts = createStore('ombrix', 'texts')

/** IndexedDB: local storage holds too little, and stops the page while it writes. */
export const storage: typeof phone.storage = {
  get: (key) => get<string>(key, texts),
  set: (key, value) =>
    texts('readwrite', (store) => {
      store.put(value, key)
      // Without this, what is written while the page closes is lost.
      store.transaction.commit()
      return promisifyRequest(store.transaction)
    }),
  remove: (key) => del(key, texts),
}
