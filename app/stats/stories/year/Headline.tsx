import type { TextStyle } from 'react-native'
import { useStoryFrame } from '../frame'
import { fitWords } from '../kit/fitWords'
import { Text } from '../kit/Text'
import { yearInReviewStyles } from './yearInReviewStyles'

type Props = { text: string; size?: number; color: string; style?: TextStyle }

/** A large headline. It shrinks so that no word breaks in the middle: names and numbers can be long. */
export function Headline({ text, size = 40, color, style }: Props) {
  const { width } = useStoryFrame()
  const fontSize = fitWords(text, size, 0.74 * width)
  return (
    <Text
      accessibilityRole="header"
      style={[yearInReviewStyles.headline, { fontSize, lineHeight: 1.1 * fontSize, color }, style]}
    >
      {text}
    </Text>
  )
}
