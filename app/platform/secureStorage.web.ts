import { createStore, get, update } from 'idb-keyval'
import type * as phone from './secureStorage'
import { openShelf } from './shelf'

type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer }

const keys = createStore('ombrix-keys', 'keys')
const secrets = openShelf<Sealed>('ombrix-secrets', 'secrets')
const algorithm = 'AES-GCM'

let key: Promise<CryptoKey> | undefined

/** Made once for each browser profile. Scripts can use the key, but none can read or copy it. */
async function openKey(): Promise<CryptoKey> {
  const kept = await get<CryptoKey>(algorithm, keys)
  if (kept) return kept
  const fresh = await crypto.subtle.generateKey({ name: algorithm, length: 256 }, false, [
    'encrypt',
    'decrypt',
  ])
  // Another window may have been faster: both must end up with one key.
  let winner = fresh
  await update<CryptoKey>(algorithm, (other) => (winner = other ?? fresh), keys)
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
    const { iv, data } = sealed
    const opened = await crypto.subtle.decrypt({ name: algorithm, iv }, await getKey(), data)
    return new TextDecoder().decode(opened)
  },
  async set(name, value) {
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const text = new TextEncoder().encode(value)
    const data = await crypto.subtle.encrypt({ name: algorithm, iv }, await getKey(), text)
    await secrets.set(name, { iv, data })
  },
  remove: secrets.remove,
}
