import { createStore, get, update } from 'idb-keyval'
import { openIndexedStore } from './indexedStore'
import type * as phone from './secureStorage'

type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer }

const keys = createStore('ombrix-keys', 'keys')
const secrets = openIndexedStore<Sealed>('ombrix-secrets', 'secrets')
const algorithm = 'AES-GCM'

let key: Promise<CryptoKey> | undefined

/** A browser may lose what is in its databases, or hand out something else. */
const isKey = (value: unknown): value is CryptoKey =>
  value instanceof CryptoKey && value.algorithm.name === algorithm && value.usages.length === 2

/** Made once for each browser profile. Scripts can use the key, but none can read or copy it. */
async function openKey(): Promise<CryptoKey> {
  const kept = await get<unknown>(algorithm, keys)
  if (isKey(kept)) return kept
  const fresh = await crypto.subtle.generateKey({ name: algorithm, length: 256 }, false, [
    'encrypt',
    'decrypt',
  ])
  // Another window may have been faster: both must end up with one key.
  let winner = fresh
  await update<unknown>(algorithm, (other) => (winner = isKey(other) ? other : fresh), keys)
  return winner
}

function getKey() {
  key ??= openKey().catch((error) => {
    key = undefined
    throw error
  })
  return key
}

/** IndexedDB holds the texts encrypted: a browser has no keychain. */
export const secureStorage: typeof phone.secureStorage = {
  async get(name) {
    const sealed = await secrets.get(name)
    if (!sealed) return undefined
    const key = await getKey()
    try {
      const { iv, data } = sealed
      return new TextDecoder().decode(
        await crypto.subtle.decrypt({ name: algorithm, iv }, key, data),
      )
    } catch (error) {
      // The key that it was sealed with is gone: nobody will ever read it.
      await secrets.remove(name)
      throw error
    }
  },
  async set(name, value) {
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const text = new TextEncoder().encode(value)
    const data = await crypto.subtle.encrypt({ name: algorithm, iv }, await getKey(), text)
    await secrets.set(name, { iv, data })
  },
  remove: secrets.remove,
}
