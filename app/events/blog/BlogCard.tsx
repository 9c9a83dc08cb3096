import { isValid } from 'date-fns/isValid'
import type { ReactNode } from 'react'
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { colors } from '../../core/colors'
import { isKey, useTranslation } from '../../core/texts/translation'
import { TextButton } from '../../ui/buttons/TextButton'
import { Picture } from '../../ui/Picture'
import { Ripple } from '../../ui/Ripple'
import { type createCardStyle, getCards } from '../../ui/theme/cards'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { CardCover } from '../CardCover'
import { getCoverUri } from '../getCoverUri'
import { connectBlogPost, type ShownPost } from './connectBlogPost'

type Props = ShownPost & {
  /** Cards in a row are narrower than those in columns. */
  styles?: ReturnType<typeof createCardStyle>
  style?: StyleProp<ViewStyle>
  /** Further actions for the article. */
  children?: ReactNode
}

/** An article with its cover and what it is about. Only the gallery shows it. */
export function Card({
  title,
  description,
  media,
  publish_at,
  post_type,
  onPress,
  styles,
  style,
  children,
}: Props) {
  const t = useTranslation()
  const { cardStyle } = useWindow(getCards)
  const look = styles ?? cardStyle
  const uri = getCoverUri(media)
  return (
    <View style={[look.base, style]}>
      <Ripple accessibilityLabel={title} style={look.inner} onPress={onPress}>
        <CardCover>{uri && <Picture uri={uri} />}</CardCover>
        <Published
          at={publish_at}
          type={post_type}
          style={[look.challengeInfo, look.publishInfo]}
        />
        <Text style={look.title}>{title}</Text>
        <Text numberOfLines={2} style={own.description}>
          {description}
        </Text>
      </Ripple>
      <View style={look.readMoreAction}>
        <TextButton label={t('discovery.blog.read_more')} onPress={onPress} />
      </View>
      {children && (
        <View style={look.details}>
          <View style={look.action}>{children}</View>
        </View>
      )}
    </View>
  )
}

export default connectBlogPost(Card)

type PublishedProps = {
  at?: string
  type?: ShownPost['post_type']
  style: StyleProp<TextStyle>
}

/** How long ago it came out, and what kind of article it is. */
function Published({ at, type, style }: PublishedProps) {
  const t = useTranslation()
  const date = new Date(at ?? '')
  if (!isValid(date)) return null
  const since = `${t('discovery.blog.published')} ${t('common.date_distance_in_words', { date })}`
  const key = `discovery.blog.type_${type}`
  const kind = isKey(key) && t(`translation:${key}`)
  return <Text style={style}>{[since, kind].filter(Boolean).join(' · ')}</Text>
}

const own = StyleSheet.create({
  description: { ...font.bodyM, color: colors.textMain, marginTop: units.spacing },
})
