import { difference } from 'es-toolkit'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { Id, Time } from '../core/api'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { connectChallenge } from '../state/events/connectChallenge'
import { connectAvailable } from '../state/events/connectChallenges'
import { CheckButton } from '../ui/buttons/CheckButton'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { ApplyToAll } from './ApplyToAll'
import { connectUploadChallenges } from './connectUploadMeta'

type Props = {
  /** The upload that enters the challenges. */
  id: Id
  uploads: readonly Id[]
  /** The challenges that the user may enter. */
  items: readonly Id[]
  /** The challenges that the upload has entered. */
  challenges: readonly Id[]
  hasConsistentChallenges: boolean
  addChallenge: (challenge: Id) => void
  removeChallenge: (challenge: Id) => void
  addAllChallenges: (ids: readonly Id[], challenges: readonly Id[]) => void
  removeAllChallenges: (ids: readonly Id[], challenges: readonly Id[]) => void
}

/** Enters an upload in challenges. */
export function ChallengePicker({
  uploads,
  items,
  challenges,
  hasConsistentChallenges,
  addChallenge,
  removeChallenge,
  addAllChallenges,
  removeAllChallenges,
}: Props) {
  const t = useTranslation()
  // A challenge that the upload has entered already is shown even if the list hasn't loaded that far.
  const [entered] = useState(challenges)
  const shown = [...difference(entered, items), ...items]
  if (!shown.length) return null

  const changeAll = hasConsistentChallenges ? removeAllChallenges : addAllChallenges
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.heading}>
        {t('discovery.challenges.title')}
      </Text>
      <Text style={styles.text}>{t('upload.challenges_info')}</Text>
      {shown.map((id) => {
        const isChecked = challenges.includes(id)
        return (
          <ChallengeItem
            key={id}
            id={id}
            isChecked={isChecked}
            onToggle={() => (isChecked ? removeChallenge(id) : addChallenge(id))}
          />
        )
      })}
      {challenges.length > 0 && (
        <ApplyToAll
          of="challenges"
          count={uploads.length}
          isOnAll={hasConsistentChallenges}
          onPress={() => changeAll(uploads, challenges)}
        />
      )}
    </View>
  )
}

export default connectUploadChallenges(connectAvailable(ChallengePicker))

type ItemProps = {
  title?: string
  short_description?: string
  end_date?: Time
  isChecked: boolean
  onToggle: () => void
}

/** Draws a challenge only while it is open. */
const ChallengeItem = connectChallenge(
  ({ title = '', short_description, end_date, isChecked, onToggle }: ItemProps) =>
    end_date !== undefined &&
    new Date(end_date).getTime() > Date.now() && (
      <View style={styles.row}>
        <CheckButton label={title} size={25} isChecked={isChecked} onPress={onToggle} />
        {/* Hidden from screen readers and keyboards: the checkbox does the same for them. */}
        <Pressable aria-hidden tabIndex={-1} onPress={onToggle} style={styles.words}>
          <Text allowFontScaling={false} style={styles.title}>
            {title}
          </Text>
          <Text allowFontScaling={false} style={styles.text}>
            {short_description}
          </Text>
        </Pressable>
      </View>
    ),
)

const { spacing } = units

const styles = StyleSheet.create({
  section: { gap: spacing },
  heading: { ...font.headlineH4, color: colors.titleBlack2 },
  text: { ...font.bodyS, color: colors.textMain },
  row: { flexDirection: 'row', alignItems: 'center', gap: 2 * spacing, marginTop: spacing },
  words: { flex: 1, zIndex: 2 },
  title: { ...font.bodyMBold, color: colors.titleBlack2 },
})
