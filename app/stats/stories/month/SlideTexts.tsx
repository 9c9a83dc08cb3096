import { colors } from '../../../core/colors'
import { Texty } from '../../../ui/Texty'
import { font, headlineLineHeightMultipliers } from '../../../ui/theme/typography'
import { fitWords } from '../kit/fitWords'
import { Rising } from '../kit/Rising'
import { slideStyles } from '../kit/slideStyles'
import { Text } from '../kit/Text'

type Props = {
  title: string
  subtitle: string
  /** Replaces `%{count}` in the subtitle, and stands out there. */
  count?: string | number
  /** Milliseconds until the subtitle follows the title. */
  delay?: number
  /** The width that the longest word has to fit into. */
  width?: number
}

/** The title and the subtitle of a page, which rise from below. */
export const SlideTexts = ({ title, subtitle, count, delay = 100, width = 350 }: Props) => (
  <>
    <Rising style={slideStyles.contentWrap}>
      <Text accessibilityRole="header" style={[slideStyles.headline, fitTitle(title, width)]}>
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

function fitTitle(title: string, width: number) {
  const fontSize = fitWords(title, font.headlineH2.fontSize, width)
  return { fontSize, lineHeight: fontSize * headlineLineHeightMultipliers.H2 }
}

const white = { color: colors.white }
