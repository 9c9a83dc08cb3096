import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { CurrentUser } from '../core/api'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import type { Picture, Square } from '../platform/avatar'
import { pickAvatar } from '../platform/avatarPicker'
import { Button } from '../ui/buttons/Button'
import { Spinner } from '../ui/Spinner'
import { centered } from '../ui/theme/centered'
import { font } from '../ui/theme/typography'
import { RadiusValues, units } from '../ui/theme/units'
import { UserAvatar } from '../users/UserAvatar'
import { AvatarCropper, type Cropping } from './AvatarCropper'
import { type AvatarUpload, connectAvatarUpload } from './connectAvatarUpload'

type Props = AvatarUpload & {
  avatar?: CurrentUser['attributes']['avatar']
  isUploading: boolean
}

/** The user's own avatar. A press chooses another one. */
export function AvatarEditor({ avatar, isUploading, acceptFiles, rejectFiles, onFailure }: Props) {
  const t = useTranslation()
  const [cropping, setCropping] = useState<Cropping>()

  const crop = (picture: Picture) =>
    new Promise<Square | undefined>((resolve) => {
      const handleDone = (square?: Square) => {
        setCropping(undefined)
        resolve(square)
      }
      setCropping({ picture, onDone: handleDone })
    })
  const handlePress = async () => {
    const file = await pickAvatar(crop)
    if (file) (file.width ? acceptFiles : rejectFiles)([file])
  }

  return (
    <View style={styles.row}>
      <Text style={styles.label}>{t('settings.avatar')}</Text>
      <Button
        accessibilityLabel={t('settings.avatar')}
        aria-busy={isUploading}
        disabled={isUploading}
        style={styles.button}
        onPress={() => void handlePress().catch(onFailure)}
      >
        <UserAvatar avatar={avatar} viewMode="settings" />
        {isUploading && (
          <View style={styles.busy}>
            <Spinner color={colors.white} />
          </View>
        )}
      </Button>
      {cropping && <AvatarCropper {...cropping} />}
    </View>
  )
}

export default connectAvatarUpload(AvatarEditor)

const styles = StyleSheet.create({
  row: { gap: units.spacing, marginBottom: 2 * units.spacing },
  label: { ...font.bodyS, color: colors.fieldLbl },
  button: { alignSelf: 'flex-start', borderRadius: RadiusValues.CIRCLE },
  busy: { ...StyleSheet.absoluteFill, ...centered, backgroundColor: colors.hardlyVisible },
})
