/*
 * Stacks the author, the picture and a row of buttons, for a medium that fills the width of the
 * list. The author and button rows have fixed heights from `fullCardSize`, and the same module
 * works out the picture's height from the medium and `maxWidth`. The status mark is positioned
 * over the picture by that arithmetic instead of being nested in it. Presses and button actions
 * only call the callbacks from the props.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import { TextButton } from '../../ui/buttons/TextButton'
import { Ripple } from '../../ui/Ripple'
import { units } from '../../ui/theme/units'
import UserBadge from '../../users/UserBadge'
import { getMediaLabel } from '../getMediaLabel'
import { Deferred } from '../grid/Deferred'
import { mediaCode } from '../page/mediaCode'
import { CollectButton } from './CollectButton'
import type { CardProps } from './card'
import { controlsHeight, getPictureHeight, userHeight } from './fullCardSize'
import { LikeButton } from './LikeButton'
import { MediumPicture } from './MediumPicture'
import { getGround, iconSize, mediumMediaStyles } from './mediaStyles'
import { StatusIcon } from './StatusIcon'

/**
 * The grid's own padding, reused to inset the status mark from the picture's corner.
 */
const { padding } = units.defaultGrid

/** A medium by itself, as wide as the list, with its author above the picture and the buttons below it. */
export function FullCard({ maxWidth, ...props }: CardProps & { maxWidth: number }) {
  const { id, media, isLandscape, isCellularConnection, onPress, onNavigate } = props
  const t = useTranslation()
  // The `Ripple` and the picture share this one height, so the image is fitted to the same area
  // that is reserved for it.
  const height = getPictureHeight(media, maxWidth)
  return (
    <View style={mediumMediaStyles.root}>
      <Deferred>
        <UserBadge
          id={media.user ?? undefined}
          showFollowingStatus={!isLandscape}
          style={[mediumMediaStyles.controlUser, styles.user]}
        />
      </Deferred>
      <Ripple
        rippleColor={media.color}
        accessibilityLabel={getMediaLabel(media, t)}
        style={[mediumMediaStyles.imgWrap, { height, backgroundColor: getGround(media) }]}
        onPressIn={mediaCode.preload}
        onPress={onPress ?? onNavigate}
      >
        <MediumPicture {...{ id, media, height, isCellularConnection }} width={maxWidth} />
      </Ripple>
      <Deferred>
        <StatusIcon id={id} media={media} showLabel showVideoIcon style={styles.status} />
      </Deferred>
      <Deferred>
        <View
          style={[mediumMediaStyles.controls, mediumMediaStyles.controlsNormal, styles.controls]}
        >
          <LikeButton
            liked={media.liked}
            size={iconSize + 4}
            style={mediumMediaStyles.icon}
            onPress={props.onLike}
          />
          <CollectButton media={media} style={mediumMediaStyles.icon} onPress={props.onCollect} />
          <TextButton
            size="small"
            variant="alien"
            label={t('common.download')}
            wrapStyle={styles.download}
            onPress={props.onShare}
          />
        </View>
      </Deferred>
    </View>
  )
}

/**
 * `status` is measured from the top of the card, not of the picture, so it must first skip the
 * author row: with a `userHeight` of 50 and a top padding of 10, it would sit at 60. Changing the
 * height of that row anywhere but in `userHeight` would shift the mark off its corner. The
 * automatic margin of `download` pushes that button to the far end of the row.
 */
const styles = StyleSheet.create({
  user: { width: '100%', height: userHeight },
  status: { position: 'absolute', top: userHeight + padding.top, left: padding.left },
  controls: { width: '100%', height: controlsHeight },
  download: { marginLeft: 'auto' },
})
