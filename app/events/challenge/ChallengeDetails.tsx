import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { getUploadMode } from '../../core/config'
import { useTranslation } from '../../core/texts/translation'
import type { ChallengeRecord } from '../../state/events/challengeDetails'
import type { UserRecord } from '../../state/users/users'
import { Icon } from '../../ui/Icon'
import { MarkdownView } from '../../ui/markdown/MarkdownView'
import { NotSignedIn } from '../../ui/SignedIn'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { UploadModePrompt } from '../../uploads/UploadModePrompt'
import { getChallengeLayout, markdownStyles } from '../challengeLayout'
import { Section } from '../Section'
import { ChallengeWinners } from './ChallengeWinners'
import type { Deadline } from './deadline'
import { KeyInformation } from './KeyInformation'
import { MoreButton } from './MoreButton'
import { Prizes } from './Prizes'
import { Promotion } from './Promotion'

type Props = {
  challenge: ChallengeRecord
  firstPhotographer?: UserRecord
  deadline: Deadline
  /** The sheet with the whole text is open. */
  isReading: boolean
  onRead: (isReading: boolean) => void
}

/** What stands above the submissions of a challenge. */
export function ChallengeDetails({ challenge, isReading, onRead, ...information }: Props) {
  const t = useTranslation()
  const { challengeLayout: look } = useWindow(getChallengeLayout)
  const { title, winners = [], prizes = [], subtitle, tips_and_conditions: tips } = challenge
  return (
    <View style={look.sectionWrap}>
      <Section
        title={winners.length ? `${title}: ${t('challenge.winners')}` : title}
        style={winners.length > 0 && styles.belowHeader}
      >
        <ChallengeWinners ids={winners} />
        {challenge.heroes_only && (
          <View style={look.restrictionBanner}>
            <Icon name="star" size={units.size.icon.small} style={look.restrictionBannerIcon} />
            <Text numberOfLines={2} style={look.restrictionBannerText}>
              {t('challenge.heroes_only')}
            </Text>
          </View>
        )}
        {getUploadMode() === 'none' && <UploadModePrompt style={look.sectionTextSpacing} />}
        {subtitle && <MarkdownView styles={markdownStyles}>{subtitle}</MarkdownView>}
        {challenge.description && (
          <MoreButton
            label={t(
              `challenge.challenge_detail.about_this_challenge.${isReading ? 'show_less' : 'read_more'}`,
            )}
            isExpanded={isReading}
            onPress={() => onRead(!isReading)}
          />
        )}
        <KeyInformation challenge={challenge} {...information} />
      </Section>
      {prizes.length > 0 && <Prizes prizes={prizes} />}
      {tips && (
        <Section title={t('challenge.tips')}>
          <MarkdownView styles={markdownStyles}>{tips}</MarkdownView>
        </Section>
      )}
      <NotSignedIn>
        <Promotion />
      </NotSignedIn>
      <Section
        centered
        dark
        title={t('challenge.challenge_detail.challenge_submissions')}
        style={styles.submissions}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  belowHeader: { paddingTop: units.size.header },
  submissions: {
    borderTopLeftRadius: 4 * units.spacing,
    borderTopRightRadius: 4 * units.spacing,
    paddingVertical: 3 * units.spacing,
    backgroundColor: colors.black,
  },
})
