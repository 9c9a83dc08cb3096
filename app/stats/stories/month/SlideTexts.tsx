import { Text } from 'react-native'
import { colors } from '../../../core/colors'
import { Texty } from '../../../ui/Texty'
import { Rising } from '../kit/Rising'
import { slideStyles } from '../kit/slideStyles'

type Props = {
  title: string
  subtitle: string
  /** Stands out in the subtitle, where that has `%{count}`. */
  count?: string | number
  /** Until the subtitle follows the title. */
  delay?: number
}

/** What a page says, rising from below. */
export const SlideTexts = ({ title, subtitle, count, delay = 100 }: Props) => (
  <>
    <Rising style={slideStyles.contentWrap}>
      <Text accessibilityRole="header" style={slideStyles.headline}>
        {title}
      </Text>
    </Rising>
    <Rising delay={delay} style={slideStyles.contentWrap}>
      <Texty
        text={subtitle}
        meta={{ count }}
        wrappers={{ count: <Text style={white} /> }}
        wrap={Text}
        style={slideStyles.content}
      />
    </Rising>
  </>
)

const white = { color: colors.white }
