import type { RefObject } from 'react'
import { Keyboard, StyleSheet, Text, TextInput, View } from 'react-native'
import { useSelector, useStore } from 'react-redux'
import {
  CommunityEventCategory,
  getSourceScreen,
  trackCommunityClick,
} from '../../core/analytics/community'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { hasMouse } from '../../platform/mouse'
import type { AppState } from '../../state'
import { getCommentById } from '../../state/community/commentDetails'
import { getPostById } from '../../state/community/postDetails'
import { Button } from '../../ui/buttons/Button'
import { TextButton } from '../../ui/buttons/TextButton'
import { Icon } from '../../ui/Icon'
import { buttonStyles } from '../../ui/theme/buttons'
import { commentStyles } from '../../ui/theme/comments'
import { units } from '../../ui/theme/units'
import { PickerChosenMedia } from '../attachments/PickerChosenMedia'
import { CommentAuthor } from './CommentAuthor'
import type { useCommentDraft } from './useCommentDraft'

/** The most characters that the service accepts. */
const MAX_LENGTH = 2000
const THUMBNAIL = 58

type Props = {
  draft: ReturnType<typeof useCommentDraft>
  /** Nobody has commented yet. */
  isFirst: boolean
  onAttach: () => void
  /** Only for visitors: any press in the form calls it, to ask them to join. */
  onJoin?: () => void
  onFocus: () => void
  ref: RefObject<TextInput | null>
}

/** Where people write a comment on a post, or a reply to a comment, and add media of their own. */
export function CommentInputForm({ draft, isFirst, onAttach, onJoin, onFocus, ref }: Props) {
  const t = useTranslation()
  const { getState } = useStore<AppState>()
  const { postId, replyTo, text, media, isSending } = draft
  const canWrite = useSelector((state: AppState) =>
    replyTo
      ? getCommentById(state, replyTo)?.meta?.policy?.can_reply
      : getPostById(state, postId)?.meta?.policy?.can_comment,
  )

  const handleSend = () => {
    // The button is disabled while sending, so on a computer the keyboard focus would be lost with it.
    if (hasMouse()) ref.current?.focus()
    else Keyboard.dismiss()
    draft.send()
  }
  const handleAttach = () => {
    Keyboard.dismiss()
    const open = onJoin ?? onAttach
    open()
    const state = getState()
    const label = {
      post_id: postId,
      ...(replyTo
        ? { parent_comment_id: replyTo }
        : { community_id: getPostById(state, postId)?.attributes?.community?.id }),
    }
    trackCommunityClick(CommunityEventCategory.COMMENT_SELECT, label, getSourceScreen(state))
  }

  const invitation =
    isFirst && !replyTo ? t('posts.comments.no_comments') : t('posts.comments.placeholder')
  const placeholder = canWrite || onJoin ? invitation : t('posts.comments.placeholder_disabled')
  return (
    <>
      <PickerChosenMedia
        items={media.selections}
        thumbnailSize={THUMBNAIL}
        onRemoveItem={isSending ? undefined : media.removeSelection}
        containerStyle={styles.media}
      />
      <View style={styles.field}>
        {/* An invisible copy of the text, which gives the field its height. */}
        <Text aria-hidden style={[commentStyles.fieldInput, styles.measure]}>{`${text} `}</Text>
        {onJoin ? (
          <Button
            accessibilityLabel={placeholder}
            onPress={onJoin}
            style={[commentStyles.fieldInput, styles.input, styles.invitation]}
          >
            <Text style={commentStyles.noComments}>{placeholder}</Text>
          </Button>
        ) : (
          <TextInput
            ref={ref}
            multiline
            accessibilityLabel={placeholder}
            placeholder={placeholder}
            placeholderTextColor={colors.neutral800}
            editable={canWrite === true && !isSending}
            maxLength={MAX_LENGTH}
            autoCapitalize="sentences"
            value={text}
            onChangeText={draft.write}
            onFocus={onFocus}
            style={[commentStyles.fieldInput, styles.input]}
          />
        )}
      </View>
      <View style={styles.controls}>
        <Button
          accessibilityLabel={t('posts.attachments.title')}
          disabled={isSending}
          hitSlop={5}
          onPress={handleAttach}
          style={[commentStyles.actionAttachment, isSending && buttonStyles.disabled]}
        >
          <Icon name="plus16" size={units.size.icon.tiny} color={colors.neutral900} />
        </Button>
        {replyTo && <CommentAuthor id={replyTo} onCancel={() => draft.setReplyTo(undefined)} />}
        <TextButton
          accessibilityLabel={t('posts.comments.send')}
          variant="black"
          icon="arrowUp"
          label=""
          hitSlop={5}
          loading={isSending}
          // A space is enough to send photos without words.
          disabled={!onJoin && (!canWrite || text === '')}
          onPress={onJoin ?? handleSend}
          style={commentStyles.actionSubmit}
        />
      </View>
    </>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  media: { marginTop: spacing },
  field: { width: '100%' },
  measure: { opacity: 0 },
  input: {
    ...StyleSheet.absoluteFill,
    // The caret shows the focus well enough.
    outlineWidth: 0,
    maxHeight: '100%',
    backgroundColor: colors.transparent,
  },
  invitation: { justifyContent: 'flex-start' },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
