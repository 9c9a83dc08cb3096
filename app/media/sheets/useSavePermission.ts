import { useEffect, useState } from 'react'
import { Linking, Platform } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import { showDialog } from '../../platform/dialog'
import { canSaveDownloads } from '../../platform/storagePermission'

/** Asks early whether the app may save files, so that nobody waits for a download that can't be kept. */
export function useSavePermission() {
  const t = useTranslation()
  const [isGranted, setIsGranted] = useState(true)

  useEffect(() => {
    canSaveDownloads().then(setIsGranted, () => setIsGranted(false))
  }, [])

  useEffect(() => {
    // Android's own question has said it all.
    if (isGranted || Platform.OS !== 'ios') return
    showDialog(t('download.permission_title'), t('download.permission_info'), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('common.open_settings'), onPress: () => void Linking.openSettings() },
    ])
  }, [isGranted, t])

  return isGranted
}
