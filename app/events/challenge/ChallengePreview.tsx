import { type StyleProp, View, type ViewStyle } from 'react-native'
import type { Url } from '../../core/api'
import { Picture } from '../../ui/Picture'
import { getCards } from '../../ui/theme/cards'
import { useWindow } from '../../ui/theme/useWindow'
import type { getChallengeLayout } from '../challengeLayout'

type Medium = {
  title?: string
  image?: { large?: Url }
  video?: { thumbnail?: { large?: Url } }
}

type Styles =
  | ReturnType<typeof getCards>['cardStyle']
  | ReturnType<typeof getChallengeLayout>['challengeLayout']

type Props = {
  /** At least one. */
  media: readonly Medium[]
  /** Applied only when there are three media or more. */
  style?: StyleProp<ViewStyle>
  /** The styles of the pictures' boxes. By default, these are those of the large cards. */
  styles?: Styles
}

/** The featured media of a challenge: one picture, or a large one with two beside it. */
export function ChallengePreview({ media, style, styles }: Props) {
  const { cardStyle } = useWindow(getCards)
  const boxes = styles ?? cardStyle
  const [first, second, third] = media
  if (!first || !second || !third) {
    return <Box medium={first} style={[boxes.previewImage, boxes.previewImageSolo]} />
  }
  return (
    <View style={[boxes.previewWrapper, style]}>
      <Box medium={first} style={boxes.previewImageLarge} />
      <View style={boxes.previewSubWrapper}>
        <Box medium={second} style={boxes.previewTopRight} />
        <Box medium={third} style={boxes.previewBottomRight} />
      </View>
    </View>
  )
}

function Box({ medium, style }: { medium?: Medium; style: StyleProp<ViewStyle> }) {
  const uri = medium?.video ? medium.video.thumbnail?.large : medium?.image?.large
  return <View style={style}>{uri && <Picture uri={uri} label={medium?.title} />}</View>
}
