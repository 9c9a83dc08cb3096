import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../../core/colors'
import { useTranslation } from '../../../core/texts/translation'
import { Button } from '../../../ui/buttons/Button'
import { Icon } from '../../../ui/Icon'
import { centered } from '../../../ui/theme/centered'
import { font } from '../../../ui/theme/typography'
import { units } from '../../../ui/theme/units'
import { connectMyMilestones, type Milestones } from './connectMyMilestones'

type Props = Pick<Milestones, 'isSignedIn' | 'views' | 'timeToValue'> & { onPress: () => void }

/** Leads back to the celebration while the milestone is fresh. */
function MilestoneCTA({ isSignedIn, views, timeToValue, onPress }: Props) {
  const t = useTranslation()
  if (!isSignedIn || !(views || timeToValue)) return null
  return (
    <Button onPress={onPress} style={styles.row}>
      <View style={styles.badge}>
        <Icon name="tada" size={units.size.icon.small} color={colors.white} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{t('milestones.cta')}</Text>
        <Text style={styles.tagline}>{t('milestones.tagline')}</Text>
      </View>
      <Icon name="chevronRight" size={units.size.icon.tiny} color="#ADADAD" />
    </Button>
  )
}

export default connectMyMilestones(MilestoneCTA)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', gap: 16 },
  badge: {
    ...centered,
    width: 55,
    height: 55,
    borderRadius: 28,
    backgroundColor: colors.blacker,
  },
  texts: { flex: 1 },
  title: { ...font.bodySBold, color: colors.blacker },
  tagline: { ...font.bodyS, color: '#6D6D6D' },
})
