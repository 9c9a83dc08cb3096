import { StyleSheet, Text, View } from 'react-native'
import type { Url } from '../../core/api'
import { colors } from '../../core/colors'
import { shortenLargeNumber } from '../../core/texts/numbers'
import { type Translate, useTranslation } from '../../core/texts/translation'
import { fixLinkUri } from '../../core/webLinks'
import type { ChallengeRecord } from '../../state/events/challengeDetails'
import type { UserRecord } from '../../state/users/users'
import { LinkButton } from '../../ui/buttons/LinkButton'
import { Picture } from '../../ui/Picture'
import { font } from '../../ui/theme/typography'
import { RadiusValues, units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { getFullName } from '../../users/getFullName'
import { getChallengeLayout } from '../challengeLayout'
import { type Deadline, getCountdown } from './deadline'

type Props = { challenge: ChallengeRecord; firstPhotographer?: UserRecord; deadline: Deadline }

/** Until when a challenge runs, who pays for it, who takes part, and its terms. */
export function KeyInformation({ challenge, firstPhotographer, deadline }: Props) {
  const t = useTranslation()
  const { challengeLayout: look } = useWindow(getChallengeLayout)
  const { isTablet } = useWindow()
  const { sponsor_name, sponsor_link, terms_and_conditions_url: terms } = challenge
  return (
    <>
      <View style={[look.sectionRow, styles.row]}>
        {deadline.date && (
          <View style={styles.deadline}>
            <View style={look.datebox}>
              <Text style={look.dateboxMonth}>{deadline.month}</Text>
              <Text style={look.dateboxDay}>{deadline.day}</Text>
            </View>
            <View style={styles.words}>
              <Text style={look.supertext}>
                {t('challenge.challenge_detail.key_information.submission_deadline.compact')}
              </Text>
              <Text numberOfLines={1} style={look.subtext}>
                {getCountdown(t, deadline)}
              </Text>
            </View>
          </View>
        )}
        {sponsor_name && (
          <View style={styles.words}>
            <Text style={look.supertext}>{t('challenge.supported_by.title')}</Text>
            {sponsor_link ? (
              <LinkButton
                label={sponsor_name}
                to={fixLinkUri(sponsor_link)}
                labelStyle={look.link}
                wrapStyle={styles.link}
              />
            ) : (
              <Text style={look.subtext}>{sponsor_name}</Text>
            )}
          </View>
        )}
      </View>
      <View style={look.sectionSubtext}>
        <PhotographerAvatars users={challenge.photographers_avatars} />
        <View style={[styles.words, !isTablet && styles.joined]}>
          <Text style={look.supertext}>
            {t('challenge.challenge_detail.key_information.joined_the_challenge')}
          </Text>
          <Text numberOfLines={3} style={look.subtext}>
            {getJoined(t, challenge.photographers_count, firstPhotographer)}
          </Text>
        </View>
      </View>
      {terms && (
        <LinkButton
          label={t('challenge.terms_and_conditions')}
          to={fixLinkUri(terms)}
          labelStyle={look.link}
          wrapStyle={styles.terms}
        />
      )}
    </>
  )
}

function getJoined(t: Translate, joined?: number, first?: UserRecord) {
  if (typeof joined !== 'number') return t('common.loading')
  if (joined === 0) return t('challenge.be_1st')
  const count = shortenLargeNumber(joined)
  const name = getFullName(first)
  if (name && joined === 1) return name
  return name
    ? t('challenge.challenge_detail.key_information.joined_users', { name, count })
    : t('challenge.joined_count', { count })
}

/** Up to three overlapping avatars. */
function PhotographerAvatars({ users }: { users?: readonly Url[] }) {
  const shown = users?.slice(0, 3).filter(Boolean)
  if (!shown?.length) return null
  return (
    <View style={styles.avatars}>
      {shown.map((uri, place) => (
        // Two people may have the same picture, so it can't be the key.
        <View key={String(place)} style={styles.avatar}>
          <Picture uri={uri} />
        </View>
      ))}
    </View>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  row: { flexWrap: 'wrap', gap: 2 * spacing, marginBottom: 0 },
  deadline: { flexDirection: 'row', alignItems: 'center' },
  words: { flexShrink: 1 },
  /** The names come later. Room for their second line spares a layout shift. */
  joined: {
    justifyContent: 'center',
    minHeight: font.bodyS.lineHeight + 2 * font.bodyMBold.lineHeight,
  },
  link: { alignSelf: 'flex-start', maxWidth: '100%' },
  terms: { alignSelf: 'center', paddingVertical: spacing },
  avatars: { flexDirection: 'row', paddingLeft: spacing, marginRight: 1.5 * spacing },
  avatar: {
    width: 36,
    height: 36,
    marginLeft: -spacing,
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: colors.white,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.neutral300,
  },
})
