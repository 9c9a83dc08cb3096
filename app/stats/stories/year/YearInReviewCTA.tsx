import { StyleSheet, Text } from 'react-native'
import { colors } from '../../../core/colors'
import { useTranslation } from '../../../core/texts/translation'
import { Button } from '../../../ui/buttons/Button'
import { centered } from '../../../ui/theme/centered'
import { font } from '../../../ui/theme/typography'
import { RadiusValues, units } from '../../../ui/theme/units'
import { MoonRow } from '../art/artworks'

type Props = { yearNum: string; onPress: () => void }

/** Leads to the story of the year. */
export function YearInReviewCTA({ yearNum, onPress }: Props) {
  const t = useTranslation()
  return (
    <Button onPress={onPress} style={styles.row}>
      <MoonRow />
      <Text style={styles.text}>{t('yearinreview.cta', { yearNum })}</Text>
      <Text style={styles.text}>{t('yearinreview.tagline')}</Text>
    </Button>
  )
}

const styles = StyleSheet.create({
  row: {
    ...centered,
    flexDirection: 'column',
    width: '100%',
    paddingVertical: units.spacing,
    borderRadius: RadiusValues.BUTTON,
    overflow: 'hidden',
  },
  text: { ...font.bodyS, lineHeight: 22, color: colors.neutralWhite, textAlign: 'center' },
})
