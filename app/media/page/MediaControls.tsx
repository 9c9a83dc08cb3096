import { StyleSheet, View } from 'react-native'
import { trackEvent } from '../../core/analytics/track'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { getFeatureVideoDownload } from '../../core/config'
import { useTranslation } from '../../core/texts/translation'
import { canAcceptDonations } from '../../core/webLinks'
import { openWebPage } from '../../platform/webPage'
import { connectMedia } from '../../state/media/connectMedia'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { IconButton } from '../../ui/buttons/IconButton'
import { TextButton } from '../../ui/buttons/TextButton'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import FollowToggler from '../../users/FollowToggler'
import UserBadge from '../../users/UserBadge'
import { CollectButton } from '../cards/CollectButton'
import { LikeButton } from '../cards/LikeButton'
import { controlHeight, iconColorLight, iconSize } from '../cards/mediaStyles'

export type MediaControlsProps = {
  id: Id
  media?: MediaRecord
  currentUserId: Id | null
  isOwnMedia: boolean
  onLike: () => void
  onCollect: () => void
  onShare: () => void
  onAction: () => void
}

export const canDownload = ({ video }: MediaRecord) => !video || Boolean(getFeatureVideoDownload())

/** On narrower phones, the longest word for a download fits beside the icons only with less padding. */
const NARROW = 360

/** What people can do with a medium, and who made it. */
function MediaControls(props: MediaControlsProps) {
  const { id, media, currentUserId, isOwnMedia, onShare, onAction } = props
  const t = useTranslation()
  const { isTablet, width } = useWindow()
  if (!media) return null

  const kind = media.video ? 'video' : 'photo'
  const author = media.user ?? undefined

  const report = (category: 'like' | 'collect') =>
    trackEvent({
      category,
      action: id,
      label: currentUserId ? 'signedIn' : 'signedOut',
      property: kind,
    })
  const handleLike = () => {
    props.onLike()
    report('like')
  }
  const handleCollect = () => {
    props.onCollect()
    report('collect')
  }
  const handleDonate = () => {
    trackEvent({ category: 'donate', action: id, label: author ?? '', property: kind })
    if (media.donate_url) openWebPage(media.donate_url)
  }

  const person = <UserBadge id={author} viewMode="media" style={isTablet && styles.person} />
  const buttons = (
    <View style={styles.buttons}>
      {author && (
        <FollowToggler
          id={author}
          mediaId={id}
          referral={kind}
          variant="darkGrey"
          variantActive="darkGrey"
          style={[styles.padded, !isTablet && styles.filling]}
          wrapStyle={!isTablet && styles.follow}
        />
      )}
      {!isOwnMedia && canAcceptDonations(media) && (
        <TextButton
          size="small"
          variant="outline"
          allowFontScaling={false}
          labelAdjustFontSizeToFit
          label={t('common.donate')}
          labelStyle={styles.label}
          style={[styles.donate, styles.padded, !isTablet && styles.filling]}
          wrapStyle={!isTablet && styles.donateWrap}
          onPress={handleDonate}
        />
      )}
    </View>
  )
  const actions = (
    <View style={[styles.actions, isTablet && styles.last]}>
      <LikeButton liked={media.liked} color={iconColorLight} onPress={handleLike} />
      <CollectButton media={media} color={iconColorLight} onPress={handleCollect} />
      <IconButton
        name={isOwnMedia ? 'deleteIcon' : 'dotMenu'}
        label={t(isOwnMedia ? 'common.delete' : 'media.actions.title')}
        size={iconSize}
        color={iconColorLight}
        haptic="impactLight"
        onPress={onAction}
      />
      {canDownload(media) && (
        <TextButton
          size="small"
          variant="primary"
          label={t('common.download')}
          haptic="impactLight"
          style={width < NARROW && styles.tight}
          wrapStyle={[styles.last, styles.shrinking]}
          onPress={onShare}
        />
      )}
    </View>
  )
  if (isTablet) {
    return (
      <View style={[styles.controls, styles.wide]}>
        {person}
        {buttons}
        {actions}
      </View>
    )
  }
  return (
    <View style={styles.controls}>
      {actions}
      {person}
      {buttons}
    </View>
  )
}

export default connectMedia(MediaControls)

const { spacing, headerSpacing } = units

const styles = StyleSheet.create({
  controls: { gap: 2 * spacing, paddingHorizontal: headerSpacing, paddingTop: spacing },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3 * spacing,
    minHeight: controlHeight,
  },
  /** Long words need a second row. The buttons that people use most stay in the first one. */
  wide: {
    flexDirection: 'row',
    flexWrap: 'wrap-reverse',
    alignItems: 'center',
    paddingVertical: 2 * spacing,
  },
  person: { flexGrow: 1, flexBasis: 0, minWidth: 170 },
  last: { marginLeft: 'auto' },
  shrinking: { flexShrink: 1 },
  tight: { paddingHorizontal: 2 * spacing },
  buttons: { flexDirection: 'row', gap: spacing },
  follow: { flexGrow: 2, flexShrink: 1 },
  donateWrap: { flexGrow: 1, flexShrink: 1 },
  padded: { paddingHorizontal: 2 * spacing },
  filling: { width: '100%' },
  donate: { borderColor: colors.neutral900 },
  label: { color: colors.white },
})
