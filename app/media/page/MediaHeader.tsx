import { StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { CloseButton } from '../../ui/buttons/CloseButton'
import { IconButton } from '../../ui/buttons/IconButton'
import UserBadge from '../../users/UserBadge'
import { canDownload } from './MediaControls'
import { mediaLayout } from './mediaLayout'

type Props = {
  media?: MediaRecord
  isLandscape: boolean
  onBackPress: () => void
  onActionPress?: () => void
}

/** The back button, the author, and the button for sharing. In landscape there is room only for the first. */
export function MediaHeader({ media, isLandscape, onBackPress, onActionPress }: Props) {
  const t = useTranslation()
  return (
    <View style={[mediaLayout.header, styles.bar]}>
      <CloseButton icon="chevronLeft24" color={colors.white} onClose={onBackPress} />
      {media && !isLandscape && (
        <>
          <UserBadge id={media.user ?? undefined} viewMode="header" style={styles.author} />
          {canDownload(media) ? (
            <IconButton
              name="share"
              label={t('common.share')}
              color={colors.white}
              onPress={onActionPress}
            />
          ) : (
            <View style={styles.end} />
          )}
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { paddingBottom: 18 },
  author: { flexShrink: 1, flexGrow: 1, overflow: 'hidden' },
  end: { width: 24 },
})
