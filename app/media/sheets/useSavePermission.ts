import { useEffect, useState } from 'react'
import { Linking, Platform } from 'react-native'
import type { Translate } from '../../core/texts/translation'
import { showDialog } from '../../platform/dialog'
import { canSaveDownloads } from '../../platform/storagePermission'

const isGranted = () => canSaveDownloads().catch(() => false)

/** Asks early whether the app may save files, so that nobody waits for a download that can't be kept. */
export function useSavePermission() {
  const [canSave, setCanSave] = useState(true)
  useEffect(() => {
    // An iPhone asks when the first file is saved to its photos. Links and other folders need no permission.
    if (Platform.OS !== 'ios') isGranted().then(setCanSave)
  }, [])
  return canSave
}

/** An iPhone asks only once. After a refusal its settings are the only way. */
export async function offerSettings(t: Translate) {
  if (Platform.OS !== 'ios' || (await isGranted())) return
  showDialog(t('download.permission_title'), t('download.permission_info'), [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t('common.open_settings'), onPress: () => void Linking.openSettings() },
  ])
}
