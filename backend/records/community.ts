/*
 * Shows communities and their managers to a viewer, together with what that viewer may do there.
 * The managers are given by id only, and their profiles are built separately by `showManager`.
 */
import type { Community, CommunityManager } from '../../app/core/api'
import type { CommunityRecord } from '../world/community'
import type { UserRecord } from '../world/world'
import { faceOf } from './links'
import { userAttributes } from './user'
import { slugOf, type Viewer } from './viewer'

/** Members may, unless the community is closed. */
export const canPost = ({ world, me }: Viewer, { id, isClosed }: CommunityRecord) =>
  !isClosed && me !== undefined && world.memberships.has(me.id, id)

/**
 * The two policies differ: someone signed in who is not a member can have the feed but cannot
 * post, and closing a community stops posts without touching the feed flag.
 */
export const showCommunity = (viewer: Viewer, community: CommunityRecord): Community => ({
  id: community.id,
  type: 'community',
  attributes: { name: community.name, slug: slugOf(community.name) },
  relationships: {
    community_managers: { data: community.managers.map((id) => ({ id, type: 'users' })) },
  },
  meta: {
    policy: {
      '1024_community_experience': community.hasFeed && viewer.me !== undefined,
      can_create_post: canPost(viewer, community),
    },
  },
})

/**
 * The avatar must come after the spread, since it replaces the one among the user's attributes.
 */
export const showManager = (viewer: Viewer, user: UserRecord): CommunityManager => ({
  id: user.id,
  type: 'users',
  attributes: { ...userAttributes(viewer, user), avatar: { url: faceOf(viewer, user) } },
})
