import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '../../core/api'
import type { Params, RouteName } from '../../core/navigation/routes'
import { useTranslation } from '../../core/texts/translation'
import { getSiteLink } from '../../core/webLinks'
import type { ChallengeRecord } from '../../state/events/challengeDetails'
import { LinkButton } from '../../ui/buttons/LinkButton'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import UploadButton from '../../uploads/UploadButton'
import { getChallengeLayout } from '../challengeLayout'

type Props = {
  id: Id
  challenge: ChallengeRecord
  navigate: (routeName: RouteName, params?: Params) => void
}

/** The button to join an open challenge by an upload. If only heroes may join, it tells how to become one. */
export function JoinBar({ id, challenge, navigate }: Props) {
  const t = useTranslation()
  const { challengeLayout: look } = useWindow(getChallengeLayout)
  const { heroes_only, submissions_opened_to_user: isOpenToUser = true, prizes } = challenge
  // `prize_title` is there before the prizes have loaded, so that the button doesn't move when they do.
  const prize = prizes ? prizes[0]?.attributes.title : challenge.prize_title
  return (
    <View style={[look.mainAction, styles.bar]}>
      {prize && (
        <View style={styles.prize}>
          <Text style={look.supertext}>{t('challenge.prize')}</Text>
          <Text numberOfLines={2} style={look.subtext}>
            {prize}
          </Text>
        </View>
      )}
      {heroes_only && !isOpenToUser ? (
        <LinkButton
          asButton
          variant="black"
          size="main"
          label={t('challenge.join_challenge.learn_more')}
          to={getSiteLink('hero')}
          fullWidth={!prize}
        />
      ) : (
        <UploadButton
          variant="black"
          size="main"
          allowFontScaling={false}
          title={t('challenge.join_challenge.compact')}
          meta={{ challenge_id: id }}
          onAccept={(accepted) => navigate('Upload', accepted)}
          fullWidth={!prize}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { zIndex: 1, alignItems: 'center', gap: 2 * units.spacing },
  prize: { flex: 1 },
})
