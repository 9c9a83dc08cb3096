import { NativeModules, Platform } from 'react-native'

export type Widget = { kind: string; family: string }

/** Calls with the widgets on the home screen. Nothing where the system doesn't tell: it takes iOS 14. */
export async function getWidgets(): Promise<readonly Widget[] | undefined> {
  if (Platform.OS !== 'ios' || Number.parseInt(Platform.Version, 10) <= 13) return undefined
  return NativeModules['WidgetInfoModule'].getCurrentConfigurations()
}
