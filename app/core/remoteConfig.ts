import { withTimeout } from 'es-toolkit'
import { filter, firstValueFrom, merge, Observable, pairwise, timer } from 'rxjs'
import { takePrefetched } from '../platform/headStart'
import { getNetworkState, type NetworkState, onNetworkChange } from '../platform/network'
import { secureStorage } from '../platform/secureStorage'
import { isWebPage } from '../platform/webPage'
import {
  CONFIG_URL,
  type ConfigRecord,
  configStream,
  getApiKey,
  remoteConfigDefaults,
} from './config'
import { setKeychainValue } from './keychain'

const CACHE_KEY = '@ombrix:config'
/** Milliseconds for which a cached configuration is fresh enough not to be fetched again. */
const MAX_AGE = 3_600_000
/** Milliseconds that the start waits for an answer. */
const START_TIMEOUT = 10_000
const RETRY_DELAY = 30_000
/** Milliseconds after which a silent request or storage counts as failed. */
const REQUEST_TIMEOUT = 60_000
const STORAGE_TIMEOUT = 2000

type CachedConfig = { record: ConfigRecord; time: number }

/**
 * Publishes the fetched configuration or, until that has arrived, the cached one or the defaults. Never rejects; what
 * fails is written to the console.
 */
export async function initRemoteConfig() {
  let copy: CachedConfig | undefined
  const publishSubstitute = () => {
    if (!configStream.value) configStream.next(copy?.record ?? remoteConfigDefaults)
  }
  setTimeout(publishSubstitute, START_TIMEOUT)

  const network = getNetworkState().catch(() => undefined)
  copy = await readCache()
  if (copy && Math.abs(Date.now() - copy.time) < MAX_AGE) {
    publishSubstitute()
    return
  }
  if (copy && (await network)?.isConnected === false) {
    publishSubstitute()
    await connectionReturns()
  }
  while (!(await load())) {
    publishSubstitute()
    await connectionReturns()
  }
}

/** True when a record was fetched and published. */
async function load() {
  try {
    configStream.next(await withTimeout(fetchRecord, REQUEST_TIMEOUT))
  } catch (error) {
    console.error('The remote configuration did not load:', error)
    return false
  }
  await writeCache()
  return true
}

async function fetchRecord() {
  const response = await (takePrefetched(CONFIG_URL) ?? fetch(CONFIG_URL))
  if (!response.ok) throw new Error(`status ${response.status}`)
  return toRecord(await response.json())
}

/** Whether requests can be made with this value. If not, the default stays. */
const isUsable = (key: string, value: string) => {
  if (key === 'base_api_url') return isWebPage(value)
  return key !== 'base_api_key' || /^[ -~]*$/.test(value)
}

/** The address of the service ends without a slash: every path begins with one. */
const toText = (key: string, value: unknown) =>
  key === 'base_api_url' ? String(value).replace(/\/+$/, '') : String(value)

function toRecord(values: unknown): ConfigRecord {
  const known = Object.entries(values ?? {})
    .filter(([key]) => key.startsWith('base_'))
    .map(([key, value]) => [key, toText(key, value)] as const)
  if (known.length === 0) throw new Error('no values')
  const usable = known.filter(([key, value]) => isUsable(key, value))
  return { ...remoteConfigDefaults, ...Object.fromEntries(usable) }
}

async function readCache(): Promise<CachedConfig | undefined> {
  try {
    const text = await withTimeout(() => secureStorage.get(CACHE_KEY), STORAGE_TIMEOUT)
    if (!text) return undefined
    const { record, url, time } = JSON.parse(text)
    // An earlier build may have talked to another service.
    return url === CONFIG_URL ? { record: toRecord(record), time } : undefined
  } catch (error) {
    console.error('The stored configuration is unreadable:', error)
    return undefined
  }
}

async function writeCache() {
  try {
    const copy = { record: configStream.value, url: CONFIG_URL, time: Date.now() }
    await secureStorage.set(CACHE_KEY, JSON.stringify(copy))
    await setKeychainValue({ type: 'data', value: getApiKey() })
  } catch (error) {
    console.error('The configuration could not be stored:', error)
  }
}

const network = new Observable<NetworkState>((reports) =>
  onNetworkChange((state) => reports.next(state)),
)

/** Waits until the device is connected again, or for a while: the service itself may have been down. */
const connectionReturns = () =>
  firstValueFrom(
    merge(
      timer(RETRY_DELAY),
      network.pipe(
        pairwise(),
        filter(([before, now]) => !before.isConnected && now.isConnected === true),
      ),
    ),
  )
