import { useEffect } from 'react'
import { Image, StyleSheet, Text, View } from 'react-native'
import { trackEvent } from '../../core/analytics/track'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { openWebPage } from '../../platform/webPage'
import { useHasShown } from '../../ui/tabs/Prerendered'
import { gradient } from '../../ui/theme/gradient'
import { font } from '../../ui/theme/typography'
import { RadiusValues, units } from '../../ui/theme/units'
import { BRANDED_AD_CONTENT, BRANDED_AD_LOGO } from './brandedContent'
import { MasonryItem } from './MasonryItem'

type Props = { id: string; tileWidth: number }

/** Texts with more characters take the whole width of the tile. */
const LONG = 40

/** A sponsored tile among the results of a search. */
export function BrandedAd({ id, tileWidth }: Props) {
  const t = useTranslation()
  const ad = BRANDED_AD_CONTENT[id]
  const name = ad?.ad_name
  const hasShown = useHasShown()
  useEffect(() => {
    if (name && hasShown) report('impression', name, { branded_ad_i_name: name })
  }, [name, hasShown])
  if (!ad) return null

  const text = t(`translation:${ad.text}`)
  const handlePress = () => {
    report('click', ad.ad_name, { branded_ad_c_name: ad.ad_name })
    openWebPage(ad.target_url)
  }
  return (
    <MasonryItem
      {...ad}
      label={text}
      color={colors.midGrey}
      tileWidth={tileWidth}
      onPress={handlePress}
    >
      {hasShown && <Image source={ad.image} resizeMode="cover" style={styles.picture} />}
      <View style={styles.shade}>
        <Text style={styles.tag}>{t('content.sponsored')}</Text>
        <Image source={BRANDED_AD_LOGO} resizeMode="cover" style={styles.logo} />
        <Text style={[styles.text, text.length <= LONG && styles.short]}>{text}</Text>
      </View>
    </MasonryItem>
  )
}

const report = (action: 'impression' | 'click', label: string, fields: Record<string, string>) =>
  trackEvent({ name: `branded_ad_${action}`, category: 'branded-ads', action, label, ...fields })

const { spacing } = units

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    paddingTop: 2 * spacing,
    paddingBottom: 25,
    ...gradient(
      'linear-gradient(to top, black, rgba(0, 0, 0, 0.3), rgba(0, 0, 0, 0.1), transparent)',
    ),
  },
  tag: {
    ...font.bodyS,
    alignSelf: 'flex-start',
    marginLeft: spacing,
    paddingHorizontal: spacing,
    borderRadius: RadiusValues.PILL,
    overflow: 'hidden',
    color: colors.white,
    backgroundColor: colors.hardlyVisible,
  },
  logo: { width: 120, height: 50, marginTop: 'auto' },
  text: { ...font.bodyS, color: colors.white, textAlign: 'center' },
  short: { maxWidth: '80%' },
})
