import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { MeAlerts } from '../account/MeAlerts'
import { ME_ACCEPT_HERO_INVITE } from '../core/actions'
import type { CurrentUser } from '../core/api'
import { colors } from '../core/colors'
import { type Label, useTranslation } from '../core/texts/translation'
import { getSiteLink } from '../core/webLinks'
import { openWebPage } from '../platform/webPage'
import { connect } from '../state/connect'
import { TextButton } from '../ui/buttons/TextButton'
import { Icon } from '../ui/Icon'
import { useIsLow } from '../ui/modals/PromptActions'
import { PromptModal } from '../ui/modals/PromptModal'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

type Props = {
  heroStatus?: CurrentUser['attributes']['hero_status']
  mediaCount?: number
  onAcceptInvite: () => void
}

/** Heroes with at least this many uploads get no more hints. */
const EXPERIENCED_UPLOADS = 12

function getMessage(status: Props['heroStatus'], mediaCount: number): Label | undefined {
  if (status === 'invited') return 'translation:user.hero_status.invited'
  if (status !== 'accepted' || mediaCount >= EXPERIENCED_UPLOADS) return
  return mediaCount === 0
    ? 'translation:user.hero_status.accepted_no_media'
    : 'translation:user.hero_status.accepted_few_media'
}

/** Tells people what to do next if the hero programme has invited or accepted them, each time that the page opens. */
export function HeroStatusPrompt({ heroStatus, mediaCount = 0, onAcceptInvite }: Props) {
  const t = useTranslation()
  const [isOpen, setIsOpen] = useState(Boolean(heroStatus))
  const [hasAccepted, setHasAccepted] = useState(false)
  const isLow = useIsLow()
  const close = () => setIsOpen(false)

  const handleAccept = () => {
    setHasAccepted(true)
    onAcceptInvite()
    close()
  }
  const learnMore = {
    label: t('user.hero_status.more_info'),
    onPress: () => openWebPage(getSiteLink('hero')),
  }
  const [first, second] =
    heroStatus === 'invited'
      ? [learnMore, { label: t('user.hero_status.accept_action'), onPress: handleAccept }]
      : [{ label: t('user.hero_status.dismiss'), onPress: close }, learnMore]

  const message = getMessage(heroStatus, mediaCount)
  // After accepting, the user must see how the service answers, even if there is no message left.
  if (!message) return hasAccepted && <MeAlerts />
  return (
    <>
      <PromptModal
        isOpen={isOpen}
        onClose={close}
        contentStyle={[styles.content, !isLow && styles.high]}
      >
        <Icon name="star" size={units.size.icon.huge} color={colors.mediumGrey} />
        <Text accessibilityRole="header" style={styles.title}>
          {t('user.hero_status.title')}
        </Text>
        <Text style={styles.text}>{t(message)}</Text>
        <View style={styles.actions}>
          <TextButton {...first} {...look} variant="outline" />
          <TextButton {...second} {...look} variant="primary" />
        </View>
      </PromptModal>
      {hasAccepted && <MeAlerts />}
    </>
  )
}

export default connect((state) => ({ heroStatus: state.me.attributes.hero_status }), {
  onAcceptInvite: () => ({ type: ME_ACCEPT_HERO_INVITE }) as const,
})(HeroStatusPrompt)

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'space-between' },
  high: { minHeight: 348 },
  title: { ...font.headlineH3, color: colors.neutralBlack, textAlign: 'center' },
  text: { ...font.bodyM, color: colors.neutral800, textAlign: 'center' },
  actions: { flexDirection: 'row', gap: units.spacing, width: '100%' },
  action: { flex: 1 },
  /** Room for long words. */
  button: { width: '100%', paddingHorizontal: units.spacing },
})

const look = { labelAdjustFontSizeToFit: true, wrapStyle: styles.action, style: styles.button }
