import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector, useStore } from 'react-redux'
import { type Action, navigate } from '../core/actions'
import {
  CommunityEventActionType,
  CommunityEventCategory,
  CommunityEventLocation,
} from '../core/analytics/community'
import { trackEvent } from '../core/analytics/track'
import { colors } from '../core/colors'
import i18n, { isKey, useTranslation } from '../core/texts/translation'
import { Clip } from '../media/Clip'
import type { AppState } from '../state'
import { type CommunityFeed, connectCommunityFeed } from '../state/community/connectCommunityFeed'
import { isToggleOpen } from '../state/toggles'
import { isLandscape } from '../state/window'
import { IconButton } from '../ui/buttons/IconButton'
import { TextButton } from '../ui/buttons/TextButton'
import { PromptModal } from '../ui/modals/PromptModal'
import { PromptText } from '../ui/modals/PromptText'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import { useToggle } from '../ui/toggles/useToggle'
import { getPostUploadVideoUrl } from './introductionVideos'

type Props = Pick<CommunityFeed, 'communityId' | 'communityAttrs' | 'featuredCommunities'>

/** Invites contributors to show a new upload to their community. It opens with the toggle "communityfeedprompt". */
export function CommunityPostUploadPrompt({
  communityId,
  communityAttrs,
  featuredCommunities,
}: Props) {
  const t = useTranslation()
  const { dispatch, getState } = useStore<AppState, Action>()
  const { height } = useWindow()
  const isOnSide = useSelector(isLandscape)
  const { isOpen, onClose } = useToggle('communityfeedprompt')
  const hasFeed = featuredCommunities.length > 0

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening.
  useEffect(() => {
    if (isOpen) logImpression(communityId)
  }, [isOpen])
  useEffect(() => {
    if (isOpen && !hasFeed) onClose()
  }, [isOpen, hasFeed, onClose])

  const handleClose = () => {
    // The sheet also calls this after a press on its button has closed it.
    if (!isToggleOpen(getState(), 'communityfeedprompt')) return
    onClose()
    logClick(communityId, 'later')
  }
  const handlePress = () => {
    dispatch(navigate('Home'))
    onClose()
    logClick(communityId, 'see_more')
  }

  const { slug } = communityAttrs ?? {}
  const getText = (name: 'title' | 'subtitle' | 'action') => {
    const own = `posts.cta.${slug}.${name}`
    return isKey(own) ? t(`translation:${own}`) : t(`posts.cta.default.${name}`)
  }
  return (
    <PromptModal isOpen={isOpen && hasFeed} onClose={handleClose}>
      {!isOnSide && (
        <View style={[styles.video, { height: 0.28 * height }]}>
          <Clip uri={getPostUploadVideoUrl(slug, i18n.language)} fit="contain" />
        </View>
      )}
      <PromptText title={getText('title')} text={getText('subtitle')} />
      <TextButton
        fullWidth
        size="small"
        variant="black"
        label={getText('action')}
        onPress={handlePress}
      />
      <IconButton
        name="close"
        label={t('common.close')}
        size="small"
        onPress={handleClose}
        style={styles.close}
      />
    </PromptModal>
  )
}

const { FEED_INTRO_CLICK, FEED_INTRO_IMPRESSION } = CommunityEventCategory

const logImpression = (community_id: string) =>
  trackEvent({
    category: FEED_INTRO_IMPRESSION,
    action: CommunityEventActionType.IMPRESSION,
    label: JSON.stringify({ community_id }),
    property: CommunityEventLocation.PROFILE,
  })

const logClick = (community_id: string, type: 'later' | 'see_more') =>
  trackEvent({
    category: FEED_INTRO_CLICK,
    action: CommunityEventActionType.CLICK,
    label: JSON.stringify({ community_id, type }),
    property: CommunityEventLocation.PROFILE,
  })

export default connectCommunityFeed(CommunityPostUploadPrompt)

const styles = StyleSheet.create({
  video: {
    marginTop: 4 * units.spacing,
    overflow: 'hidden',
    borderRadius: units.borderRadius,
    backgroundColor: colors.neutral300,
  },
  close: { position: 'absolute', top: 0, right: 0 },
})
