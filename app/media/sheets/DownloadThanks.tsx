/*
 * Shows the author's badge with a word of thanks, and a donate button if their link is accepted.
 * One check, `takesDonations`, picks the title, the text and the button together, so that they
 * can't contradict each other. A press reports the event and then opens the author's page.
 */
import { StyleSheet, Text } from 'react-native'
import { trackEvent } from '../../core/analytics/track'
import type { Id, UserAttributes } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { canAcceptDonations } from '../../core/webLinks'
import { openWebPage } from '../../platform/webPage'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { connectUser } from '../../state/users/connectUser'
import { TextButton } from '../../ui/buttons/TextButton'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { UserBadge } from '../../users/UserBadge'

/**
 * `id` is the author, not the medium: `DownloadSheet` passes `media.user` here.
 */
type Props = { mediaId: Id; media: MediaRecord; id: Id; user?: Partial<UserAttributes> }

/** Thanks for a download in the author's name, and offers to donate if the author accepts donations. */
export function DownloadThanks({ mediaId, media, id, user }: Props) {
  const t = useTranslation()
  if (!user) return null
  // `||` also skips an empty link of the user, so the one on the medium gets its turn.
  const donateUrl = user.donate_url || media.donate_url
  const takesDonations = canAcceptDonations({ donate_url: donateUrl })
  // An empty first name is replaced as well as a missing one, because a greeting needs some name.
  // The last name may be empty, but is never undefined in the text.
  const name = {
    first_name: user.first_name || t('common.user_name_default'),
    last_name: user.last_name ?? '',
  }

  const handleDonate = () => {
    const property = media.image ? 'photo' : 'video'
    // Sent before the page opens. The action holds the medium and the label its author.
    trackEvent({ category: 'donate', action: mediaId, label: id, property })
    // The button is only drawn if the link was accepted; this check also narrows the type from a
    // possibly missing link to a string.
    if (donateUrl) openWebPage(donateUrl)
  }
  return (
    <>
      <UserBadge viewMode="download" user={user} style={styles.badge} />
      <Text accessibilityRole="header" style={styles.title}>
        {takesDonations
          ? t('download.complete_title_personal', name)
          : t('download.complete_title')}
      </Text>
      <Text style={styles.text}>
        {t(takesDonations ? 'download.complete_donate' : 'download.complete_nodonate', name)}
      </Text>
      {takesDonations && (
        <TextButton fullWidth variant="black" label={t('common.donate')} onPress={handleDonate} />
      )}
    </>
  )
}

export default connectUser(DownloadThanks)

const styles = StyleSheet.create({
  badge: { alignSelf: 'center' },
  title: { ...font.headlineH4, color: colors.black, textAlign: 'center' },
  text: { ...font.bodyM, color: colors.textMain, textAlign: 'center', marginBottom: units.spacing },
})
