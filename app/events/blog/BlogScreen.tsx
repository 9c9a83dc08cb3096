import { isValid } from 'date-fns/isValid'
import { StyleSheet, Text, View } from 'react-native'
import { CollectionHeader } from '../../collections/CollectionHeader'
import { getBlogPage } from '../../core/actions'
import { trackEvent } from '../../core/analytics/track'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import type { ScreenProps } from '../../core/navigation/screen'
import { useTranslation } from '../../core/texts/translation'
import { getArticleLink } from '../../core/webLinks'
import { TextButton } from '../../ui/buttons/TextButton'
import { MissingRecord } from '../../ui/loading/MissingRecord'
import { useIsGone } from '../../ui/loading/useIsGone'
import { Picture } from '../../ui/Picture'
import { AnimatedScrollView } from '../../ui/scrolling/AnimatedScrollView'
import { blogStyles } from '../../ui/theme/blog'
import { units } from '../../ui/theme/units'
import { useSharing } from '../../ui/useSharing'
import FollowToggler from '../../users/FollowToggler'
import UserBadge from '../../users/UserBadge'
import { Section } from '../Section'
import { BlogBody } from './BlogBody'
import { BlogCoverImage } from './BlogMedia'
import { connectBlogPost, type ShownPost } from './connectBlogPost'
import { useAskForMedia } from './useAskForMedia'

/** One article of the blog. */
export default function BlogScreen({ route: { params } }: ScreenProps) {
  return <Article id={String(params?.['id'] ?? '')} />
}

export function BaseBlogContent({ id, ...post }: ShownPost & { id: Id }) {
  const isGone = useIsGone('blogs', id)
  const isKnown = !isGone && (post.title !== undefined || post.ombrix_markdown !== undefined)
  return (
    <View style={styles.screen}>
      <CollectionHeader title={post.title} />
      {isKnown ? (
        <AnimatedScrollView>
          <Content {...post} />
        </AnimatedScrollView>
      ) : (
        <MissingRecord kind="blogs" id={id} get={getBlogPage} />
      )}
    </View>
  )
}

const Article = connectBlogPost(BaseBlogContent)

function Content(post: ShownPost) {
  const { medium_id: cover, user, ombrix_markdown: body, publish_at, blog_author: author } = post
  const t = useTranslation()
  const askForMedium = useAskForMedia()
  const published = new Date(publish_at ?? '')
  return (
    <>
      {cover && <BlogCoverImage id={cover} onMissing={askForMedium} />}
      <View style={styles.texts}>
        {user && (
          <Section>
            <View style={styles.row}>
              <UserBadge id={user.id} viewMode="grid" style={blogStyles.user} />
              <FollowToggler id={user.id} />
            </View>
          </Section>
        )}
        <Section>
          <BlogBody text={body ?? ''} onMissingMedium={askForMedium} />
          {isValid(published) && (
            <Text style={blogStyles.publishDate}>
              {t('discovery.blog.published_on', { date: published })}
            </Text>
          )}
        </Section>
        {author && <Author {...author} />}
        <ShareButton {...post} />
      </View>
    </>
  )
}

type AuthorProps = Partial<NonNullable<ShownPost['blog_author']>>

function Author({ avatar, full_name: name, bio }: AuthorProps) {
  const t = useTranslation()
  return (
    <Section>
      <View style={styles.row}>
        {avatar && (
          <View style={[blogStyles.authorAvatarWrap, blogStyles.authorAvatar]}>
            <Picture uri={avatar} />
          </View>
        )}
        <View style={blogStyles.authorInfoWrap}>
          {name && (
            <Text style={blogStyles.authorName}>{t('discovery.blog.written_by', { name })}</Text>
          )}
          {bio && <Text style={blogStyles.authorBio}>{bio}</Text>}
        </View>
      </View>
    </Section>
  )
}

function ShareButton({ post_type: type, slug, title }: ShownPost) {
  const t = useTranslation()
  const { isCopied, shareLink } = useSharing()
  if (!type || !slug) return null

  const handlePress = async () => {
    if (!(await shareLink({ url: getArticleLink(type, slug), title }))) return
    const event = { name: 'blog_share', category: 'blog', action: 'share' }
    trackEvent({ ...event, label: slug, property: type })
  }
  return (
    <Section>
      <TextButton
        icon={isCopied ? 'tick' : 'share'}
        iconSize="small"
        label={t(isCopied ? 'download.action_copylink_done' : 'common.share_link')}
        onPress={handlePress}
      />
    </Section>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  texts: { paddingBottom: units.size.bottomInset },
  row: { flexDirection: 'row', alignItems: 'center' },
})
