import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '../../../core/colors'
import { EXPERIMENTAL, getYearInReviewCurrentYear } from '../../../core/config'
import { formatNumber, shortenLargeNumber } from '../../../core/texts/numbers'
import { useTranslation } from '../../../core/texts/translation'
import { RadiusValues, units } from '../../../ui/theme/units'
import { UserAvatar } from '../../../users/UserAvatar'
import { Discs, Rays, Sun, Sunrise, YearOfMoons } from '../art/artworks'
import { HeroStar } from '../art/HeroStar'
import { Medal } from '../art/Medal'
import { Text } from '../kit/Text'
import { TiltedRows } from '../kit/TiltedRows'
import { sayTo } from '../sayTo'
import type { Review } from './connectYearInReview'
import { Headline } from './Headline'
import { Block, Foot, Pill, Slide } from './Slide'
import { TopicWords } from './TopicWords'
import { Total } from './Total'
import { yearInReviewStyles as texts } from './yearInReviewStyles'

type Of<Part extends keyof Review> = Pick<Review, Part>

export function YearInReviewIntro({ attrs }: Of<'attrs'>) {
  const t = useTranslation()
  return (
    <Slide color={colors.jellyfish}>
      <YearOfMoons />
      <Block>
        <Headline
          text={sayTo(attrs, (name) => t('yearinreview.intro.title', { name }))}
          size={48}
          color={colors.white}
          style={styles.greeting}
        />
      </Block>
      <Block delay={50}>
        <Text style={[texts.content, styles.narrow]}>
          {t('yearinreview.intro.subtitle', { year: getYearInReviewCurrentYear() })}
        </Text>
      </Block>
    </Slide>
  )
}

type AuthorProps = Of<'attrs' | 'myMedia'> & { children: ReactNode }

/** A page with the contributor's picture in front of their work, and texts below it. */
const Author = ({ attrs, myMedia, children }: AuthorProps) => (
  <Slide>
    <TiltedRows ids={myMedia} />
    <View style={texts.background} />
    <Foot>
      <Block>
        <UserAvatar viewMode="header" avatar={attrs.avatar} style={styles.avatar} />
      </Block>
      <Block delay={100}>{children}</Block>
    </Foot>
  </Slide>
)

export function YearInReviewViews({
  yearInReview,
  ...author
}: Of<'attrs' | 'myMedia' | 'yearInReview'>) {
  const t = useTranslation()
  const count = yearInReview?.views_total ?? 0
  return (
    <Author {...author}>
      <Pill text={t('yearinreview.views.title', { total: formatNumber(count), count })} />
      <Text style={texts.contentL}>
        {sayTo(author.attrs, (name) => t('yearinreview.views.subtitle', { name }))}
      </Text>
    </Author>
  )
}

export function YearInReviewDownloads({ myMedia, yearInReview }: Of<'myMedia' | 'yearInReview'>) {
  const t = useTranslation()
  const count = yearInReview?.downloads_total ?? 0
  return (
    <Total
      color={colors.sunshine}
      art={<Sun />}
      ids={myMedia}
      title={t('yearinreview.downloads.title', { total: formatNumber(count), count })}
      subtitle={t('yearinreview.downloads.subtitle', {
        total_short: shortenLargeNumber(count),
        // A shortened number such as "4.6k" takes the plural form of a round one.
        count: Math.min(count, 1000),
      })}
    />
  )
}

export function YearInReviewHero({ attrs }: Of<'attrs'>) {
  const t = useTranslation()
  return (
    <Slide color={colors.alienLight}>
      <Rays />
      <Block>
        <View>
          <Medal />
          <UserAvatar viewMode="header" avatar={attrs.avatar} style={styles.avatarL} />
          <View style={styles.herostar}>
            <HeroStar size={60} />
          </View>
        </View>
      </Block>
      <Block delay={50}>
        <Pill isDark text={t('yearinreview.hero.title')} />
      </Block>
      <Block delay={100}>
        <Text style={texts.contentDark}>{t('yearinreview.hero.subtitle')}</Text>
      </Block>
    </Slide>
  )
}

export function YearInReviewUploadTotal({ myMedia, yearInReview }: Of<'myMedia' | 'yearInReview'>) {
  const t = useTranslation()
  const count = yearInReview?.upload_total ?? 0
  return (
    <Total
      color={colors.sunshineDisabled}
      art={<Sunrise />}
      ids={myMedia}
      title={t('yearinreview.uploads.title', { total: formatNumber(count), count })}
      subtitle={t('yearinreview.uploads.subtitle')}
    />
  )
}

const sampleTopics = EXPERIMENTAL ? ['People', 'Wallpaper', 'Portrait', 'Nature', 'Landscape'] : []

export function YearInReviewTopics({ topics }: Of<'topics'>) {
  const t = useTranslation()
  return (
    <Slide color={colors.jellyfish}>
      <Discs />
      <TopicWords topics={topics?.length ? topics : sampleTopics} />
      <Block>
        <Headline text={t('yearinreview.topics.title')} color={colors.neutralWhite} />
      </Block>
    </Slide>
  )
}

export function YearInReviewConclusion(author: Of<'attrs' | 'myMedia'>) {
  const t = useTranslation()
  return (
    <Author {...author}>
      <Headline
        text={sayTo(author.attrs, (name) => t('yearinreview.upload_cta.title', { name }))}
        size={36}
        color={colors.neutralWhite}
        style={styles.question}
      />
      <Text style={[texts.contentS, styles.question]}>{t('yearinreview.upload_cta.subtitle')}</Text>
    </Author>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  // Keeps the text between the moons.
  greeting: { maxWidth: '76%', marginBottom: 1.5 * spacing },
  narrow: { maxWidth: '76%' },
  question: { marginBottom: 4 * spacing },
  avatar: {
    width: 160,
    height: 160,
    borderRadius: RadiusValues.SQUARE,
    marginBottom: 4 * spacing,
  },
  avatarL: { width: 212, height: 212, marginBottom: 4 * spacing },
  herostar: { position: 'absolute', right: 0, bottom: 50 },
})
