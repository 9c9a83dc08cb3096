import { expo } from '../../app.json'
import { shareWithWidget, takeFromWidget } from '../platform/widgetSecrets'
import { getAppleTeamId, getWidgetHost, waitForConfig } from './config'

/** The session token ("user") and the API key ("data"), with which the home-screen widget loads its pictures. */
type Entry = { type: 'user' | 'data' }

const nameOf = ({ type }: Entry) => `${getWidgetHost()}_${type}`
/** Waits for the configuration: an expired session is removed before that arrives. */
const getAccessGroup = async () => {
  await waitForConfig()
  return `${getAppleTeamId()}.${expo.ios.bundleIdentifier}.widget`
}

// The app works without its widget, so failures are dropped.

export const setKeychainValue = ({ value, ...entry }: Entry & { value?: string | null }) =>
  getAccessGroup()
    .then((group) => shareWithWidget(nameOf(entry), value ?? '', group))
    .catch(() => {})

export const resetKeychainValue = (entry: Entry) =>
  getAccessGroup()
    .then((group) => takeFromWidget(nameOf(entry), group))
    .catch(() => {})
