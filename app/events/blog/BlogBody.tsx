import { View } from 'react-native'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import { isWebPage } from '../../platform/webPage'
import { LinkButton } from '../../ui/buttons/LinkButton'
import { MarkdownView } from '../../ui/markdown/MarkdownView'
import { blogStyles } from '../../ui/theme/blog'
import { markdownStyles } from '../challengeLayout'
import { BlogMediaTile } from './BlogMedia'

type Props = { text: string; onMissingMedium: (id: Id) => void }

/** The words of an article, with the media and films that stand among them. */
export function BlogBody({ text, onMissingMedium }: Props) {
  const t = useTranslation()
  const drawMedium = (id: Id) => <BlogMediaTile id={id} onMissing={onMissingMedium} />
  return (
    <MarkdownView
      styles={markdownStyles}
      rules={{
        ombrixImage: drawMedium,
        ombrixVideo: drawMedium,
        youTubeVideo: (id) => (
          <PageButton
            label={t('discovery.blog.watch_video')}
            to={`https://www.youtube.com/watch?v=${encodeURIComponent(id)}`}
          />
        ),
        iFrame: (to) => <PageButton label={t('discovery.blog.more_information')} to={to} />,
      }}
    >
      {text}
    </MarkdownView>
  )
}

const PageButton = ({ label, to }: { label: string; to: string }) =>
  isWebPage(to) && (
    <View style={[blogStyles.markdownLinkButtonWrap, blogStyles.markdownImgWrap]}>
      <LinkButton asButton label={label} to={to} />
    </View>
  )
