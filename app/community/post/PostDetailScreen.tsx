import { useMemo, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { useStore } from 'react-redux'
import { getCommunityPostMulti, getPostComments, openToggle } from '../../core/actions'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import type { ScreenProps } from '../../core/navigation/screen'
import { usePortraitLock } from '../../core/navigation/usePortraitLock'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { mapForScrollLoad } from '../../state/lists/connectList'
import type { Paging } from '../../state/loadStatus'
import { IconButton } from '../../ui/buttons/IconButton'
import { FootInset } from '../../ui/FootInset'
import { Header } from '../../ui/Header'
import { KeyboardFrame } from '../../ui/KeyboardFrame'
import { MissingRecord } from '../../ui/loading/MissingRecord'
import { PagedList } from '../../ui/loading/PagedList'
import { useIsGone } from '../../ui/loading/useIsGone'
import { units } from '../../ui/theme/units'
import { getFullName } from '../../users/getFullName'
import { PickerModal } from '../attachments/PickerModal'
import { Comment } from '../comments/Comment'
import { CommentInputForm } from '../comments/CommentInputForm'
import { useCommentDraft } from '../comments/useCommentDraft'
import { connectPostProps, type PostProps } from '../connectPostProps'
import { columnStyles } from '../feed/column'
import { ActionSheet } from '../sheets/ActionSheet'
import { ActionSheetComment } from '../sheets/ActionSheetComment'
import { type PostContext, reportDeletePress, reportMediaPress } from './commentReports'
import { PostHeader } from './PostHeader'
import { useVisit } from './useVisit'
import { readVisit, type Visit } from './visit'

/** One post with all its comments. */
export default function PostDetailScreen({ route: { params } }: ScreenProps) {
  usePortraitLock()
  const id = String(params?.['id'] ?? '')
  const visit = useMemo(() => readVisit(params), [params])
  return <PostDetail id={id} postId={id} visit={visit} />
}

type Props = PostProps & Paging & { postId: Id; visit: Visit; items: readonly Id[] }
type Sheet = { name: 'post' | 'attachments' } | { name: 'comment'; id: Id }

function PostView({ postId, visit, items, status, onRetry, onTrigger, ...post }: Props) {
  const t = useTranslation()
  const { dispatch, getState } = useStore<AppState>()
  const [sheet, setSheet] = useState<Sheet>()
  const close = () => setSheet(undefined)
  const draft = useCommentDraft(postId)
  const isGone = useIsGone('posts', postId)
  const isLoaded = !isGone && post.id !== ''
  const { replyTo, setReplyTo, media } = draft
  const comments = { comments: items, status, onTrigger }
  const view = useVisit(visit, { isLoaded, ...comments, replyTo, setReplyTo })

  const place: PostContext = {
    community_id: post.communityId,
    post_id: postId,
    post_position: visit.eventPosition,
  }
  const drawComment = ({ item: id, index }: { item: Id; index: number }) => {
    const handleDelete = (pressed: Id) => {
      setSheet({ name: 'comment', id: pressed })
      reportDeletePress(getState(), place, pressed, { id, index })
    }
    return (
      <View
        ref={view.keepRow(id)}
        collapsable={false}
        style={[columnStyles.column, styles.margins]}
      >
        <Comment
          includeReplies
          id={id}
          index={index}
          onReply={view.reply}
          onDelete={handleDelete}
          onMediaPress={(press) => reportMediaPress(place, press)}
        />
      </View>
    )
  }
  const handleJoin = () => void dispatch(openToggle('likeCTA'))
  return (
    <KeyboardFrame style={styles.screen}>
      <Header matchStatusBar light backIcon="arrowLeft" title={getFullName(post.author)}>
        {post.canDelete && (
          <IconButton
            name="dotMenu"
            size="large"
            label={t('posts.actions.title')}
            style={styles.menu}
            onPress={() => setSheet({ name: 'post' })}
          />
        )}
      </Header>
      {isLoaded ? (
        // A view of its own on Android, where the foot's elevation would otherwise lift it above the sheets.
        <View collapsable={false} style={styles.body}>
          {/* The form precedes the comments, so that the Tab key needn't pass through all of them. */}
          <View style={styles.foot}>
            <View style={[columnStyles.column, styles.margins]}>
              <CommentInputForm
                ref={view.input}
                draft={draft}
                isFirst={items.length === 0 && post.commentsCount === 0}
                onAttach={() => setSheet({ name: 'attachments' })}
                onJoin={post.currentUserId ? undefined : handleJoin}
                onFocus={view.handleFocus}
              />
            </View>
            <FootInset />
          </View>
          <View ref={view.frame} collapsable={false} style={styles.list}>
            <PagedList
              {...view.list}
              items={items}
              status={status}
              onRetry={onRetry}
              onTrigger={onTrigger}
              empty={null}
              ListHeaderComponent={<PostHeader post={post} visit={visit} />}
              keyExtractor={(id) => id}
              renderItem={drawComment}
              keyboardDismissMode="interactive"
              keyboardShouldPersistTaps="handled"
              onTouchMove={Keyboard.dismiss}
              contentContainerStyle={styles.content}
            />
          </View>
        </View>
      ) : (
        <MissingRecord
          kind="posts"
          id={postId}
          get={getCommunityPostMulti}
          reason={isGone ? t('posts.not_found') : undefined}
        />
      )}
      {sheet?.name === 'post' && (
        <ActionSheet id={postId} eventLocation="post_details" onClose={close} />
      )}
      {sheet?.name === 'comment' && <ActionSheetComment id={sheet.id} onClose={close} />}
      <PickerModal
        isOpen={sheet?.name === 'attachments'}
        onClose={close}
        selections={media.selections}
        onAdd={media.addSelection}
        onRemove={media.removeSelection}
      />
    </KeyboardFrame>
  )
}

const connectCommentList = mapForScrollLoad('communityComments', getPostComments)
const PostDetail = connectCommentList(connectPostProps(PostView))

const { spacing, communityFeed } = units

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  menu: { marginRight: communityFeed.padding.horizontal, zIndex: 1 },
  body: { flex: 1, flexDirection: 'column-reverse' },
  list: { flex: 1 },
  content: { paddingBottom: 3 * spacing },
  margins: { paddingHorizontal: communityFeed.padding.horizontal },
  foot: {
    // Its shadow falls on the comments.
    zIndex: 1,
    paddingVertical: spacing,
    backgroundColor: colors.white,
    shadowColor: colors.neutralBlack,
    shadowOpacity: 0.12,
    shadowOffset: { width: 0, height: -2 },
    shadowRadius: 12,
    elevation: 12,
  },
})
