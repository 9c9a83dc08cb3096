/*
 * Draws a medium at exactly the width and height it is given, with the controls laid over the
 * picture instead of around it. The picture sits in a `Ripple` that takes presses, and two strips
 * follow it as siblings, so they are painted above it. Both strips are wrapped in `Deferred`,
 * apart from the picture. The card keeps no state: likes, collecting and sharing go out through
 * the callbacks in its props, and the new look comes back with the next `media`.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import { IconButton } from '../../ui/buttons/IconButton'
import { Ripple } from '../../ui/Ripple'
import { gradient } from '../../ui/theme/gradient'
import { units } from '../../ui/theme/units'
import UserBadge from '../../users/UserBadge'
import { getMediaLabel } from '../getMediaLabel'
import { Deferred } from '../grid/Deferred'
import { mediaCode } from '../page/mediaCode'
import { CollectButton, collectedColor, isCollected } from './CollectButton'
import type { CardProps } from './card'
import { LikeButton } from './LikeButton'
import { MediumPicture } from './MediumPicture'
import { getGround, iconColorLight, iconSize, likedColor, mediumMediaStyles } from './mediaStyles'
import { StatusIcon } from './StatusIcon'

/**
 * Both sizes are required here, because the outer view, the `Ripple` and the picture must agree on
 * them. `MediumMedia` passes 0 where its own caller gave none.
 */
type Props = CardProps & { width: number; height: number }

/** On a narrower card, a follow button would leave room for only a letter or two of the author's name. */
const MIN_FOLLOW_WIDTH = 300

/** A medium in a row: everything stands on the picture. */
export function CondensedCard({ id, media, width, height, ...props }: Props) {
  // `onPress`, where given, replaces `onNavigate` altogether; the two never run for the same
  // press.
  const { isCellularConnection, onPress, onNavigate, onLike, onCollect, onShare } = props
  const t = useTranslation()
  // Both strips use `box-none`, so a press between their buttons falls through to the `Ripple` and
  // opens the medium. The like and collect buttons are plain: their icons stay light and unfilled,
  // and the colored ground behind them shows the state instead. A plain like button draws no burst
  // either, which `overflow: 'hidden'` on the card would cut off at its edge.
  return (
    <View style={[styles.card, { width, height }]}>
      <Ripple
        rippleColor={media.color}
        accessibilityLabel={getMediaLabel(media, t)}
        style={{ width, height, backgroundColor: getGround(media) }}
        onPressIn={mediaCode.preload}
        onPress={onPress ?? onNavigate}
      >
        <MediumPicture {...{ id, media, width, height, isCellularConnection }} />
      </Ripple>
      <Deferred>
        <View
          pointerEvents="box-none"
          style={[
            mediumMediaStyles.gridOverlay,
            mediumMediaStyles.gridOverlayCondensedTop,
            styles.top,
          ]}
        >
          <StatusIcon id={id} media={media} showVideoIcon />
          <LikeButton
            liked={media.liked}
            isPlain
            color={iconColorLight}
            style={[
              mediumMediaStyles.iconCondensed,
              styles.like,
              media.liked && { backgroundColor: likedColor },
            ]}
            onPress={onLike}
          />
          <CollectButton
            media={media}
            isPlain
            color={iconColorLight}
            size={iconSize - units.spacing / 2}
            style={[
              mediumMediaStyles.iconCondensed,
              isCollected(media) && { backgroundColor: collectedColor },
            ]}
            onPress={onCollect}
          />
        </View>
      </Deferred>
      <Deferred>
        <View
          pointerEvents="box-none"
          style={[mediumMediaStyles.controls, mediumMediaStyles.controlsCondensed, styles.bottom]}
        >
          <UserBadge
            id={media.user ?? undefined}
            viewMode="gridLight"
            showFollowingStatus={width >= MIN_FOLLOW_WIDTH}
            style={mediumMediaStyles.user}
          />
          <IconButton
            name="download"
            label={t('common.download')}
            size={iconSize}
            color={iconColorLight}
            haptic="impactLight"
            style={mediumMediaStyles.iconCondensed}
            onPress={onShare}
          />
        </View>
      </Deferred>
    </View>
  )
}

/**
 * The gradient runs towards the named edge and is darkest there: `shade('top')` is clear at the
 * lower end of its strip and reaches 40% black at the top, so that light icons stand out from a
 * pale picture.
 */
const shade = (edge: 'top' | 'bottom') =>
  gradient(`linear-gradient(to ${edge}, rgba(0, 0, 0, 0), rgba(0, 0, 0, 0.4))`)

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: units.defaultGrid.borderRadius },
  top: shade('top'),
  like: { marginLeft: 'auto' },
  bottom: shade('bottom'),
})
