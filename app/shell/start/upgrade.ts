import lt from 'semver/functions/lt'
import valid from 'semver/functions/valid'
import { type ConfigRecord, VERSION } from '../../core/config'
import { openStore } from '../../platform/appStore'
import { showDialog } from '../../platform/dialog'
import { reloadPage } from '../../platform/reload'

/** Asks for an update when the service no longer works with this version of the app. */
export function checkVersion(config: ConfigRecord | undefined) {
  const required = config?.['base_required_min_version'] ?? ''
  if (!valid(required) || !lt(VERSION, required)) return

  const page = {
    android: config?.['base_force_upgrade_url_android'] ?? '',
    ios: config?.['base_force_upgrade_url_ios'] ?? '',
  }
  showDialog('Upgrade now', 'A new version of ombrix is available. Please update your app.', [
    { text: 'No, thanks', style: 'cancel' },
    { text: 'Update', onPress: reloadPage ?? (() => openStore(page)) },
  ])
}
