import { StyleSheet, View } from 'react-native'
import { colors } from '../../../core/colors'
import { useTranslation } from '../../../core/texts/translation'
import { units } from '../../../ui/theme/units'
import { Orbits, Ripples } from '../art/artworks'
import { DISC, Eclipse } from '../art/Eclipse'
import { useStoryFrame } from '../frame'
import { RandomRow } from '../kit/RandomRow'
import { slideStyles } from '../kit/slideStyles'
import { Text } from '../kit/Text'
import { TiltedRows } from '../kit/TiltedRows'
import type { Review } from './connectYearInReview'
import { Headline } from './Headline'
import { Block, Foot, Pill, Slide } from './Slide'
import { Total } from './Total'
import { yearInReviewStyles as texts } from './yearInReviewStyles'

export function CommunityIntro() {
  const t = useTranslation()
  return (
    <Slide color={colors.neutralShadow}>
      <Eclipse id="yearCorona" light={['#FFE9A8', colors.papaya, colors.jellyfishDark]} />
      <Block>
        <Headline
          text={t('yearinreview.community_2024.screen_1.title')}
          color={colors.neutralWhite}
          style={styles.title}
        />
      </Block>
      <Block delay={50}>
        <Text style={[texts.contentL, styles.narrow]}>
          {t('yearinreview.community_2024.screen_1.subtitle')}
        </Text>
      </Block>
    </Slide>
  )
}

export function CommunityFunFact({ collectionSpace }: Pick<Review, 'collectionSpace'>) {
  const t = useTranslation()
  const { height } = useStoryFrame()
  return (
    <Slide color={colors.neutralShadow}>
      <Orbits />
      <Block>
        <Text style={[texts.contentS, styles.spaced]}>
          {t('yearinreview.community_2024.screen_2.subtitle')}
        </Text>
      </Block>
      <RandomRow ids={collectionSpace} itemHeight={0.34 * height} style={styles.row} />
      <Foot>
        <Block delay={100}>
          <Pill text={t('yearinreview.community_2024.screen_2.title')} />
        </Block>
      </Foot>
    </Slide>
  )
}

export function CommunityTotal({ collectionYoga }: Pick<Review, 'collectionYoga'>) {
  const t = useTranslation()
  return (
    <Slide>
      <TiltedRows ids={collectionYoga} />
      <View style={slideStyles.shade} />
      <Foot>
        <Block>
          <Pill text={t('yearinreview.community_2024.screen_3.title')} />
          <Text style={[texts.contentS, styles.spaced, slideStyles.onPictures]}>
            {t('yearinreview.community_2024.screen_3.subtitle')}
          </Text>
        </Block>
      </Foot>
    </Slide>
  )
}

export function CommunityDownload({ myMedia }: Pick<Review, 'myMedia'>) {
  const t = useTranslation()
  return (
    <Total
      color={colors.alien}
      art={<Ripples />}
      ids={myMedia}
      title={t('yearinreview.community_2024.screen_4.title')}
      subtitle={t('yearinreview.community_2024.screen_4.subtitle')}
    />
  )
}

const styles = StyleSheet.create({
  title: { maxWidth: DISC, marginBottom: 2 * units.spacing },
  narrow: { maxWidth: DISC },
  spaced: { marginBottom: 4 * units.spacing },
  // The headline may have two lines.
  row: { marginBottom: 17 * units.spacing },
})
