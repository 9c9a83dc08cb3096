import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import { connectMedia } from '../../state/media/connectMedia'
import { IconButton } from '../../ui/buttons/IconButton'
import { gradient } from '../../ui/theme/gradient'
import { units } from '../../ui/theme/units'
import UserBadge from '../../users/UserBadge'
import { CollectButton } from '../cards/CollectButton'
import { LikeButton } from '../cards/LikeButton'
import { iconColorLight, iconSize } from '../cards/mediaStyles'
import { canDownload, type MediaControlsProps } from './MediaControls'

type Props = Pick<MediaControlsProps, 'media' | 'onLike' | 'onCollect' | 'onShare'>

/** The controls on a photo that has the screen for itself. */
function CondensedControls({ media, onLike, onCollect, onShare }: Props) {
  const t = useTranslation()
  if (!media) return null
  return (
    <View pointerEvents="box-none" style={styles.bar}>
      <UserBadge id={media.user ?? undefined} viewMode="media" style={styles.author} />
      <LikeButton liked={media.liked} color={iconColorLight} onPress={onLike} />
      <CollectButton media={media} isPlain color={iconColorLight} onPress={onCollect} />
      {canDownload(media) && (
        <IconButton
          name="download"
          label={t('common.download')}
          size={iconSize}
          color={iconColorLight}
          haptic="impactLight"
          onPress={onShare}
        />
      )}
    </View>
  )
}

export default connectMedia(CondensedControls)

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: units.controlsPaddingVert,
    paddingHorizontal: units.controlsPaddingVert,
    paddingTop: units.modalPadding,
    paddingBottom: 2 * units.spacing + units.size.bottomInset,
    ...gradient('linear-gradient(to top, rgba(0, 0, 0, 0.7), rgba(0, 0, 0, 0))'),
  },
  author: { flexShrink: 1, flexGrow: 1 },
})
