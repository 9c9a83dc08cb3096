/*
 * Reports how a medium is shared, by joining a fixed event for the chosen way with the id and kind
 * of the medium.
 */
import { trackEvent } from '../../core/analytics/track'
import type { Id } from '../../core/api'
import type { ShareApp } from '../../platform/share.types'
import type { MediaRecord } from '../../state/media/mediaRecord'

/**
 * Shared by all ways except `plimo`, which counts under a category of its own.
 */
const category = 'share_interact'

/** What the statistics call each way to share. */
const events = {
  plimo: {
    name: 'media_plimo_button_press',
    category: 'plimo-growth-experiment',
    label: 'downloadsheet',
  },
  ig_feed: { name: 'media_share_instagram_feed', category, label: 'instagram_feed' },
  ig_story: { name: 'media_share_instagram_story', category, label: 'instagram_story' },
  facebook_reels: { name: 'media_share_facebook_reels', category, label: 'facebook_reels' },
  link: { name: 'media_link_copy', category, label: 'copy_link' },
} satisfies Record<ShareApp | 'link', object>

/**
 * A record with an `image` counts as a photo, and one without as a video.
 */
export const reportShare = (way: keyof typeof events, id: Id, { image }: MediaRecord) =>
  trackEvent({ ...events[way], action: id, property: image ? 'photo' : 'video' })
