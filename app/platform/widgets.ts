import { NativeModules, Platform } from 'react-native'

export type Widget = { kind: string; family: string }

/** Returns the widgets on the home screen; undefined where the system doesn't tell, as before iOS 14. */
export async function getWidgets(): Promise<readonly Widget[] | undefined> {
  if (Platform.OS !== 'ios' || Number.parseInt(Platform.Version, 10) <= 13) return undefined
  return NativeModules['WidgetInfoModule'].getCurrentConfigurations()
}
