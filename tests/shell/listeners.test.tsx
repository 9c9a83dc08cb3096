import { act, render, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { blockMedium, MEDIA_UNBLOCK, SETTINGS_CHANGE, settingsReady } from '../../app/core/actions'
import { toLocaleSetting } from '../../app/core/texts/localeSetting'
import i18n from '../../app/core/texts/translation'
import * as headStart from '../../app/platform/headStart'
import * as locale from '../../app/platform/locale'
import * as memory from '../../app/platform/memory'
import type { NetworkState } from '../../app/platform/network'
import * as widgets from '../../app/platform/widgets'
import { LocaleListener } from '../../app/shell/listeners/LocaleListener'
import { setupMemoryPressureDetection } from '../../app/shell/listeners/memoryPressure'
import { useConnectionReports } from '../../app/shell/listeners/useConnectionReports'
import { useMobileDataWarning } from '../../app/shell/listeners/useMobileDataWarning'
import { VisitorListener } from '../../app/shell/listeners/VisitorListener'
import { WidgetListener } from '../../app/shell/listeners/WidgetListener'
import { startApp } from '../app'

const mockDevice = {
  setApp: (_: string) => {},
  setNetwork: (_: NetworkState) => {},
  network: { type: 'wifi', isConnected: true },
}
jest.mock('../../app/platform/appState', () => ({
  getAppState: () => 'active',
  onAppStateChange: (listener: (state: string) => void) => {
    mockDevice.setApp = listener
    return () => {}
  },
}))
jest.mock('../../app/platform/network', () => ({
  getNetworkState: async () => mockDevice.network,
  onNetworkChange: (listener: (state: NetworkState) => void) => {
    mockDevice.setNetwork = listener
    listener(mockDevice.network)
    return () => {}
  },
}))
jest.mock('../../app/platform/locale')
jest.mock('../../app/platform/memory')
jest.mock('../../app/platform/widgets')

afterEach(() => jest.restoreAllMocks())

function start() {
  const app = startApp()
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={app}>{children}</Provider>
  )
  return { app, wrapper, types: () => app.actions.splice(0).map(({ type }) => type) }
}

test.each([
  { device: 'de-AT', manual: false, shown: 'de_de' },
  { device: 'nl-NL', manual: false, shown: 'en_us' },
  { device: 'de-AT', manual: true, shown: 'fr_fr' },
  { device: undefined, manual: false, shown: 'fr_fr' },
])('a French app on a phone that now speaks $device, chosen by hand: $manual', async (row) => {
  const { app, wrapper } = start()
  jest.mocked(locale.getDeviceLocale).mockReturnValue(row.device)
  const language = jest.spyOn(i18n, 'changeLanguage').mockResolvedValue(undefined)
  const value = { ...toLocaleSetting('fr-FR'), manuallySelected: row.manual }
  app.dispatch({ type: SETTINGS_CHANGE, field: 'locale', value })

  render(<LocaleListener />, { wrapper })
  expect(language).not.toHaveBeenCalled()
  act(() => app.dispatch(settingsReady()))
  expect(app.getState().settings.locale?.fullCodeI18n).toBe(row.shown)
  if (row.shown !== i18n.language) expect(language).toHaveBeenLastCalledWith(row.shown)
})

test('the first photographs wait for the app at the next start while any are hidden', () => {
  const { app, wrapper } = start()
  const prepare = jest.spyOn(headStart, 'prepareNextStart')
  app.dispatch({ type: SETTINGS_CHANGE, field: 'locale', value: toLocaleSetting('fr-FR') })
  render(<VisitorListener />, { wrapper })
  for (const action of [
    settingsReady(),
    blockMedium('7'),
    { type: MEDIA_UNBLOCK, id: '7' } as const,
  ])
    act(() => app.dispatch(action))
  expect(prepare.mock.calls).toEqual([['fr-fr'], [undefined], ['fr-fr']])
})

test('the app learns of its connection, and repeats what it knows after a pause', async () => {
  const { app, wrapper, types } = start()
  renderHook(useConnectionReports, { wrapper })
  expect(app.getState().networkInfo.type).toBe('wifi')

  act(() => mockDevice.setNetwork({ type: 'none', isConnected: false }))
  expect(app.getState().network.isConnected).toBe(false)
  types()
  await act(async () => mockDevice.setApp('background'))
  expect(types()).toEqual([])
  await act(async () => mockDevice.setApp('active'))
  expect(types()).toEqual(['network/CONNECTION_CHANGE'])
  expect(app.getState().network.isConnected).toBe(true)
})

test('mobile data warns until the box was ticked and the button pressed', () => {
  const { app, wrapper } = start()
  const setType = (payload: string) =>
    act(() => app.dispatch({ type: '@@network/connection-type-change', payload }))
  const isOpen = () => app.getState().toggles.wifi_warning ?? false
  const change = () => {
    setType('wifi')
    setType('cellular')
    return isOpen()
  }
  const { result } = renderHook(useMobileDataWarning, { wrapper })
  expect(change()).toBe(false)
  act(() => app.dispatch(settingsReady()))
  expect(isOpen()).toBe(true)

  act(() => result.current.toggleOptOut())
  act(() => app.dispatch({ type: '@@toggle/close', id: 'wifi_warning' }))
  expect(change()).toBe(true)
  act(() => result.current.confirm())
  expect(change()).toBe(false)
})

test('widgets that came or went while the app was away are noticed once', async () => {
  const { app, wrapper, types } = start()
  const small = { kind: 'ombrixwidget', family: 'systemSmall' }
  jest.mocked(widgets.getWidgets).mockResolvedValue([small, small])
  render(<WidgetListener />, { wrapper })
  act(() => app.dispatch(settingsReady()))
  types()

  await act(async () => mockDevice.setApp('active'))
  expect(app.getState().settings.widgets).toEqual([small, small])
  expect(types()).toEqual([SETTINGS_CHANGE])
  await act(async () => mockDevice.setApp('active'))
  expect(types()).toEqual([])
})

test('the third memory warning in one stay drops old search results', () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  jest.mocked(memory.clearImageMemory).mockResolvedValue(true)
  const dispatch = jest.fn()
  setupMemoryPressureDetection(dispatch)
  const [warn, leave] = jest.mocked(memory.watchMemory).mock.calls[0] ?? []

  for (const happen of [warn, warn, leave, warn, warn]) happen?.()
  expect(dispatch).not.toHaveBeenCalled()
  warn?.()
  expect(dispatch).toHaveBeenCalledTimes(1)
  expect(memory.clearImageMemory).toHaveBeenCalledTimes(6)
})
