import { expo } from '../../app.json'
import { shareWithWidget, takeFromWidget } from '../platform/widgetSecrets'
import { getAppleTeamId, getWidgetHost } from './config'

/** The session token ("user") and the API key ("data"), with which the home-screen widget loads its pictures. */
type Entry = { type: 'user' | 'data' }

const nameOf = ({ type }: Entry) => `${getWidgetHost()}_${type}`
const accessGroup = () => `${getAppleTeamId()}.${expo.ios.bundleIdentifier}.widget`

// The app works without its widget, so failures are dropped.

export const setKeychainValue = ({ value, ...entry }: Entry & { value?: string | null }) =>
  shareWithWidget(nameOf(entry), value ?? '', accessGroup()).catch(() => {})

export const resetKeychainValue = (entry: Entry) =>
  takeFromWidget(nameOf(entry), accessGroup()).catch(() => {})
