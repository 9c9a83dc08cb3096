import { useEffect } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { isKey, useTranslation } from '../../core/texts/translation'
import { getSiteLink } from '../../core/webLinks'
import { connectMedia } from '../../state/media/connectMedia'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { getStories } from '../../streams/challengeStories'
import { LinkButton } from '../../ui/buttons/LinkButton'
import { Icon } from '../../ui/Icon'
import { Picture } from '../../ui/Picture'
import { Strip } from '../../ui/scrolling/Strip'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import User from '../../users/UserBadge'
import { getChallengeLayout, markdownStyles } from '../challengeLayout'
import { getCoverUri } from '../getCoverUri'
import { Section } from '../Section'
import { getPromoWordSplit } from './getPromoWordSplit'

/** The size of the icon: a square with the underline across its middle. */
const STROKE = 96

/** Tells visitors why to take part, in the words of contributors. */
export function Promotion() {
  const t = useTranslation()
  const { challengeLayout: look } = useWindow(getChallengeLayout)
  const title = t('challenge.challenge_detail.promotion.title')
  const [beginning, end] = getPromoWordSplit(title)
  return (
    <Section rounded>
      <View accessible accessibilityRole="header" accessibilityLabel={title} style={styles.title}>
        {beginning.trim() && <Text style={look.sectionTitleText}>{beginning}</Text>}
        <View>
          <Icon name="underline" size={STROKE} color={colors.yellow} style={styles.stroke} />
          <Text style={look.sectionTitleText}>{end}</Text>
        </View>
      </View>
      <Text style={markdownStyles.paragraph}>
        {t('challenge.challenge_detail.promotion.subtitle')}
      </Text>
      <LinkButton
        asButton
        variant="black"
        size="main"
        label={t('challenge.join_challenge.learn_more')}
        to={getSiteLink('join-contributor')}
        wrapStyle={styles.action}
      />
      <View style={look.storyWrap}>
        <Strip>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={look.stories}
          >
            {getStories().map(({ userId, type, value }) => {
              const key = `challenge.challenge_detail.promotion.promo_context.${userId}`
              return (
                <View key={userId} style={look.story}>
                  <View style={look.storyImageWrap}>
                    {type === 'image' ? <Picture uri={value} /> : <StoryMediumImage id={value} />}
                  </View>
                  <View style={look.storyBody}>
                    {isKey(key) && <Text style={look.storyText}>{t(`translation:${key}`)}</Text>}
                    <User id={userId} viewMode="grid" style={look.storyUser} />
                  </View>
                </View>
              )
            })}
          </ScrollView>
        </Strip>
      </View>
    </Section>
  )
}

type Props = { media?: MediaRecord; onLoad: () => void }

const StoryMediumImage = connectMedia(({ media, onLoad }: Props) => {
  const uri = getCoverUri(media)
  const isMissing = !uri
  useEffect(() => {
    if (isMissing) onLoad()
  }, [isMissing, onLoad])
  return uri ? <Picture uri={uri} label={media?.title} /> : null
})

const styles = StyleSheet.create({
  title: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: 2 * units.spacing },
  stroke: { position: 'absolute', right: 0, bottom: -0.5 * STROKE },
  action: { alignSelf: 'flex-start', marginTop: units.spacing },
})
