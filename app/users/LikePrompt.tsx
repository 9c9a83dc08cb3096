import { StyleSheet, Text, View } from 'react-native'
import { CHALLENGE_INTEREST, promptSignUp, type ToggleMeta } from '../core/actions'
import { trackEvent } from '../core/analytics/track'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import { getMediaById } from '../state/media/media'
import { isSignedIn } from '../state/users/auth'
import { getInterest } from '../state/users/me'
import { getUserById } from '../state/users/users'
import { isLandscape } from '../state/window'
import { TextButton } from '../ui/buttons/TextButton'
import { Icon } from '../ui/Icon'
import { FittedContent, useFittedScroll } from '../ui/modals/FittedContent'
import { ModalView } from '../ui/modals/ModalView'
import { Picture } from '../ui/Picture'
import { centered } from '../ui/theme/centered'
import { font } from '../ui/theme/typography'
import { RadiusValues, units } from '../ui/theme/units'
import { useToggle } from '../ui/toggles/useToggle'

type Props = {
  isSignedIn: boolean
  isLandscape: boolean
  /** What someone tried to do, and with what. */
  meta: ToggleMeta
  /** The medium that the last attempt was about. */
  interest?: Id
  /** The address of a picture of that medium. */
  preview?: string
  setChallengeInterest: (id: Id) => void
  navigateAuth: () => void
}

/** Asks someone without an account to join, at the moment when they want what members have. */
export function LikePrompt({ meta, interest, preview, ...props }: Props) {
  const t = useTranslation()
  const { isOpen, onClose } = useToggle('likeCTA')
  const { scroll, content } = useFittedScroll()
  if (props.isSignedIn) return null

  const { icon, mediaId, userId, challenge_id } = meta
  const hasSubject = userId || mediaId || (interest && icon === 'collection')
  const handleJoin = () => {
    trackEvent({
      name: 'account_prompt_agree',
      category: 'account_prompt',
      action: icon ?? '',
      label: mediaId ?? userId ?? interest ?? '',
    })
    if (challenge_id) props.setChallengeInterest(challenge_id)
    onClose()
    props.navigateAuth()
  }
  return (
    <ModalView coverScreen isOpen={isOpen} scroll={scroll} onClose={onClose} style={styles.sheet}>
      {hasSubject && !props.isLandscape && (
        <View style={styles.preview}>
          <View style={styles.picture}>
            {preview ? (
              <Picture uri={preview} />
            ) : (
              <Icon name={userId ? 'user' : 'camera'} size={86} color={colors.darkerGrey} />
            )}
          </View>
          {icon && (
            <View style={styles.badge}>
              <Icon name={icon} size={units.size.icon.large} color={colors.white} />
            </View>
          )}
        </View>
      )}
      <FittedContent content={content} style={styles.content}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('user.like_cta.title')}
        </Text>
        <Text style={styles.text}>{t('user.like_cta.info')}</Text>
        <TextButton
          fullWidth
          variant="black"
          label={t('user.like_cta.action')}
          onPress={handleJoin}
        />
        <TextButton
          fullWidth
          variant="outline"
          label={t('user.like_cta.dismiss')}
          onPress={onClose}
        />
      </FittedContent>
    </ModalView>
  )
}

const noMeta: ToggleMeta = {}

function mapState(state: AppState) {
  const meta = state.toggles.meta ?? noMeta
  const interest = getInterest(state)
  return {
    isSignedIn: isSignedIn(state),
    isLandscape: isLandscape(state),
    meta,
    interest,
    preview: getPreview(state, meta, interest),
  }
}

function getPreview(state: AppState, { icon, mediaId, userId }: ToggleMeta, interest?: Id) {
  if (userId) return getUserById(state, userId)?.avatar?.medium
  const id = mediaId ?? (icon === 'collection' ? interest : undefined)
  const medium = id === undefined ? undefined : getMediaById(state, id)
  return medium?.image?.medium ?? medium?.video?.thumbnail?.large
}

export default connect(mapState, {
  setChallengeInterest: (id: Id) => ({ type: CHALLENGE_INTEREST, id }) as const,
  navigateAuth: promptSignUp,
})(LikePrompt)

const { spacing } = units
const badgeSize = 60

const styles = StyleSheet.create({
  sheet: {
    justifyContent: 'flex-start',
    gap: spacing,
    maxWidth: 560,
    minHeight: 0,
    height: 'auto',
    paddingTop: units.modalPaddingHorizontal,
    paddingBottom: units.modalPaddingHorizontal,
  },
  /** Gives way to the texts where there is little room, before they scroll. */
  preview: { flexShrink: 99, minHeight: 120, alignItems: 'center', marginBottom: spacing },
  picture: {
    ...centered,
    flexShrink: 1,
    width: '100%',
    height: 225,
    overflow: 'hidden',
    borderRadius: units.borderRadiusLarge,
    backgroundColor: colors.neutral400,
  },
  content: { gap: spacing },
  badge: {
    ...centered,
    width: badgeSize,
    height: badgeSize,
    marginTop: -badgeSize / 2,
    borderWidth: 2.5,
    borderColor: colors.white,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.black,
  },
  title: { ...font.headlineH3, color: colors.black, textAlign: 'center' },
  text: {
    ...font.bodyM,
    color: colors.textMain,
    textAlign: 'center',
    marginBottom: 2 * spacing,
  },
})
