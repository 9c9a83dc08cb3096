import { createStore, get, promisifyRequest } from 'idb-keyval'

/** Values by name in a browser's IndexedDB. A change is saved even when the page closes right after it. */
export function openIndexedStore<Value>(database: string, name: string) {
  const transact = createStore(database, name)
  const change = (edit: (store: IDBObjectStore) => void) =>
    transact('readwrite', (store) => {
      edit(store)
      // Without this, a transaction ends only after the page has handled its events.
      store.transaction.commit()
      return promisifyRequest(store.transaction)
    })

  return {
    get: (key: string) => get<Value>(key, transact),
    set: (key: string, value: Value) => change((store) => store.put(value, key)),
    remove: (key: string) => change((store) => store.delete(key)),
    /** In one transaction: no other window writes between the reading and the writing. */
    update: (key: string, toNext: (held?: Value) => Value) =>
      transact('readwrite', async (store) => {
        const held = await promisifyRequest<Value | undefined>(store.get(key))
        store.put(toNext(held), key)
        store.transaction.commit()
        return promisifyRequest(store.transaction)
      }),
  }
}
