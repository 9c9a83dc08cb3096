import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Prize } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import { Icon } from '../../ui/Icon'
import { Picture } from '../../ui/Picture'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { getChallengeLayout } from '../challengeLayout'
import { Section } from '../Section'
import { MoreButton } from './MoreButton'

const TOP = 2

/** The top prizes of a challenge, and the others on request. */
export function Prizes({ prizes }: { prizes: readonly Prize[] }) {
  const t = useTranslation()
  const { challengeLayout: look } = useWindow(getChallengeLayout)
  const [isExpanded, setIsExpanded] = useState(false)
  const label = isExpanded
    ? t('challenge.challenge_detail.prizes.show_top_prizes')
    : t('challenge.challenge_detail.prizes.show_all_prizes', { count: prizes.length })
  return (
    <Section title={t('challenge.prize')}>
      {prizes.slice(0, isExpanded ? undefined : TOP).map(({ id, attributes }, place) => (
        <View key={id} style={[look.sectionSubtext, styles.prize]}>
          <View style={look.prizeImage}>
            {attributes.image ? (
              <Picture fit="contain" uri={attributes.image} />
            ) : (
              <Icon name={place === 0 ? 'crown' : 'medal'} size={units.size.icon.small} />
            )}
          </View>
          <View style={styles.words}>
            <Text style={look.supertext}>{attributes.category}</Text>
            <Text style={look.subtext}>{attributes.title}</Text>
          </View>
        </View>
      ))}
      {prizes.length > TOP && (
        <MoreButton
          label={label}
          isExpanded={isExpanded}
          onPress={() => setIsExpanded(!isExpanded)}
        />
      )}
    </Section>
  )
}

const styles = StyleSheet.create({
  prize: { justifyContent: 'flex-start', marginVertical: units.spacing },
  words: { flex: 1 },
})
