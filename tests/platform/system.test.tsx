import { AppState, Linking, NativeModules, PermissionsAndroid, Platform } from 'react-native'
import * as Keychain from 'react-native-keychain'
import { openStore } from '../../app/platform/appStore'
import { isAppInstalled, wakeForVideo } from '../../app/platform/installedApps'
import { watchMemory } from '../../app/platform/memory'
import { canSaveDownloads } from '../../app/platform/storagePermission'
import { openWebPage } from '../../app/platform/webPage'
import { shareWithWidget, takeFromWidget } from '../../app/platform/widgetSecrets'
import { getWidgets } from '../../app/platform/widgets'

// Where Android and iOS, or their versions, go different ways.

const mockLibrary = { requestPermissionsAsync: jest.fn() }
jest.mock('expo-media-library', () => mockLibrary)
jest.mock('react-native-keychain', () => ({ resetInternetCredentials: jest.fn() }))

const openURL = jest.mocked(Linking.openURL).mockResolvedValue(true)

function runOn(OS: 'ios' | 'android', version: string | number = OS === 'ios' ? '18.0' : 34) {
  Object.defineProperties(Platform, { OS: { value: OS }, Version: { value: version } })
}
afterEach(() => jest.clearAllMocks())

describe('leave to save downloads', () => {
  test.each([
    { version: 32, has: false, answer: 'granted', asked: 1, may: true },
    { version: 32, has: false, answer: 'denied', asked: 1, may: false },
    { version: 32, has: false, answer: 'never_ask_again', asked: 1, may: false },
    { version: 32, has: true, answer: 'denied', asked: 0, may: true },
    { version: 33, has: false, answer: 'never_ask_again', asked: 0, may: true },
  ] as const)('Android $version, had: $has, $answer: $may', async (row) => {
    runOn('android', row.version)
    jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(row.has)
    const request = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue(row.answer)
    expect(await canSaveDownloads()).toBe(row.may)
    expect(request.mock.calls.map(([permission]) => permission)).toEqual(
      Array(row.asked).fill('android.permission.WRITE_EXTERNAL_STORAGE'),
    )
  })

  test.each([true, false])(
    'on iOS the photo library decides, but not on other folders: %s',
    async (granted) => {
      runOn('ios')
      mockLibrary.requestPermissionsAsync.mockResolvedValue({ granted })
      expect(await canSaveDownloads()).toBe(granted)
      expect(await canSaveDownloads(true)).toBe(true)
      expect(mockLibrary.requestPermissionsAsync).toHaveBeenCalledTimes(1)
    },
  )
})

test.each([
  { bundle: 'http://192.168.1.7:8081/index.bundle?platform=ios', host: 'http://192.168.1.7:8081' },
  { bundle: 'file:///var/containers/main.jsbundle', host: 'http://localhost:8081' },
])('an app in development that came from $bundle asks $host', async ({ bundle, host }) => {
  await jest.isolateModulesAsync(async () => {
    const { TurboModuleRegistry } = await import('react-native')
    const getConstants = () => ({ scriptURL: bundle })
    jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({ getConstants })
    const { CONFIG_URL } = await import('../../app/core/config')
    expect(CONFIG_URL).toBe(`${host}/remote-config`)
  })
})

describe('other apps', () => {
  test.each([
    { os: 'android', opened: ['market://7', 'editor://open'] },
    { os: 'ios', opened: ['itms://7'] },
  ] as const)('$os opens its own store, and an app only if a video needs it', async (row) => {
    runOn(row.os)
    await openStore({ android: 'market://7', ios: 'itms://7' })
    await wakeForVideo('editor://open')
    expect(openURL.mock.calls.flat()).toEqual(row.opened)
  })

  test('one that the system refuses to tell about is not installed', async () => {
    jest.mocked(Linking.canOpenURL).mockRejectedValueOnce(new Error('The scheme is not listed'))
    expect(await isAppInstalled('editor://open')).toBe(false)
  })

  test('an address that is no web page opens none', () => {
    for (const address of ['tel:123', 'intent://x#https://a.test', 'https://a.test'])
      openWebPage(address)
    expect(openURL.mock.calls).toEqual([['https://a.test']])
  })
})

test.each([
  { os: 'android', heard: ['warning', 'leave'] },
  { os: 'ios', heard: [] },
] as const)('of its memory $os tells $heard, until nobody listens', ({ os, heard }) => {
  runOn(os)
  const listeners = new Map<string, (state: 'active' | 'background') => void>()
  jest.mocked(AppState.addEventListener).mockImplementation((event, listener) => {
    listeners.set(event, listener)
    return { remove: () => listeners.delete(event) }
  })
  const calls: string[] = []
  const stop = watchMemory(
    () => calls.push('warning'),
    () => calls.push('leave'),
  )
  listeners.get('memoryWarning')?.('active')
  listeners.get('change')?.('active')
  listeners.get('change')?.('background')
  stop()
  expect(calls).toEqual(heard)
  expect(listeners.size).toBe(0)
})

describe('the widgets', () => {
  const widgets = [{ kind: 'ombrixwidget', family: 'systemSmall' }]

  test.each([
    { os: 'ios', version: '14.0', told: widgets },
    { os: 'ios', version: '13.7', told: undefined },
    { os: 'android', version: 34, told: undefined },
  ] as const)('are known on $os $version: $told', async ({ os, version, told }) => {
    runOn(os, version)
    NativeModules['WidgetInfoModule'] = { getCurrentConfigurations: async () => widgets }
    expect(await getWidgets()).toEqual(told)
  })

  test('lose their secret on iOS', async () => {
    runOn('ios')
    await takeFromWidget('host_user', 'TEAM.widget')
    expect(Keychain.resetInternetCredentials).toHaveBeenCalledWith({
      server: 'host_user',
      accessGroup: 'TEAM.widget',
    })
  })

  test('get and lose it on Android through the shell, which may lack the module', async () => {
    runOn('android')
    await expect(shareWithWidget('host_user', 'token', '')).rejects.toThrow()
    const entries = new Map<string, string>()
    NativeModules['PrivateStoreModule'] = { setEntry: entries.set.bind(entries) }
    await shareWithWidget('host_user', 'token', '')
    expect(entries.get('host_user')).toBe('token')
    await takeFromWidget('host_user', '')
    expect(entries.get('host_user')).toBe('')
  })
})
