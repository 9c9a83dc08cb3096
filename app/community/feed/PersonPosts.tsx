/*
 * Shows one person's posts and decides what stands in for them when there are none. `PersonPosts`
 * takes the layout and scroll props of its caller and adds the refresh, the create sheet and the
 * empty view. That empty view compares the given id with the current user's: on a match it offers
 * ways to begin, otherwise it only names the person.
 */
import type { ComponentProps } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { getUserPosts, navigate, refreshUserPosts } from '../../core/actions'
import { CommunityEventLocation } from '../../core/analytics/community'
import type { Id, UserAttributes } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { mapForScrollLoad } from '../../state/lists/connectList'
import { connectUser } from '../../state/users/connectUser'
import { TextButton } from '../../ui/buttons/TextButton'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { useCreatePost } from '../../uploads/useCreatePost'
import { CommunityPostsList } from './CommunityPostsList'
import { usePostSheet } from './usePostSheet'

/**
 * Built once, outside any component. Made during a render, it would be a new component type each
 * time, and React would remount the list and lose its state.
 */
const UserPosts = mapForScrollLoad('userPosts', getUserPosts)(CommunityPostsList)

type Props = Pick<
  ComponentProps<typeof CommunityPostsList>,
  'header' | 'style' | 'onScroll' | 'onScrollBeginDrag' | 'setScrollRef'
> & { id: Id }

/** What one person has posted, in whichever community. */
export function PersonPosts({ id, ...list }: Props) {
  const dispatch = useDispatch()
  // The opener and the sheet belong together: the list gets `createOpen`, and `sheet` must be
  // rendered next to it for anything to open.
  const { createOpen, sheet } = usePostSheet({
    eventLocation: CommunityEventLocation.PROFILE,
  })
  return (
    <>
      <UserPosts
        {...list}
        id={id}
        showCommentSummary
        createOpen={createOpen}
        onRefresh={() => dispatch(refreshUserPosts(id))}
        empty={<NoPosts id={id} />}
      />
      {sheet}
    </>
  )
}

/**
 * `currentUserId` may be null, which equals no id, so the text for other people shows then. `user`
 * may be missing or lack its name; the text gets an empty name in that case.
 */
type Person = { id: Id; user?: Partial<UserAttributes>; currentUserId: Id | null }

export const NoPosts = connectUser(({ id, user, currentUserId }: Person) => {
  const t = useTranslation()
  return (
    <View style={styles.empty}>
      {id === currentUserId ? (
        <OwnBeginning />
      ) : (
        <Text style={styles.title}>
          {t('user.no_posts.user', { name: user?.first_name ?? '' })}
        </Text>
      )}
    </View>
  )
})

/**
 * A component of its own, so its hooks run only for people who look at their own empty list.
 */
function OwnBeginning() {
  const t = useTranslation()
  const dispatch = useDispatch()
  const { createPost } = useCreatePost(CommunityEventLocation.PROFILE)
  return (
    <>
      <Text accessibilityRole="header" style={styles.title}>
        {t('user.no_posts.heading')}
      </Text>
      <Text style={styles.text}>{t('user.no_posts.description')}</Text>
      <TextButton
        fullWidth
        label={t('user.no_posts.target_feed')}
        onPress={() => dispatch(navigate('Home'))}
      />
      <TextButton
        fullWidth
        variant="black"
        label={t('posts.nav.create_post')}
        onPress={createPost}
      />
    </>
  )
}

const styles = StyleSheet.create({
  empty: {
    ...centered,
    gap: 2 * units.spacing,
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    padding: 4 * units.spacing,
  },
  title: { ...font.headlineH4, color: colors.textMain, textAlign: 'center' },
  text: { ...font.bodyM, color: colors.textMain, textAlign: 'center' },
})
