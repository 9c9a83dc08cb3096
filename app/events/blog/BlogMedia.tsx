import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { fitPicture } from '../../media/cards/fitPicture'
import { getMediaLabel } from '../../media/getMediaLabel'
import { mediaCode } from '../../media/page/mediaCode'
import type { AppState } from '../../state'
import { isFailed } from '../../state/failed'
import { connectMedia } from '../../state/media/connectMedia'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { Icon } from '../../ui/Icon'
import { Picture } from '../../ui/Picture'
import { Ripple } from '../../ui/Ripple'
import { blogStyles } from '../../ui/theme/blog'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { getChallengeLayout, TEXT_WIDTH } from '../challengeLayout'
import { getCoverUri } from '../getCoverUri'

const TILE_HEIGHT = 300

type Props = {
  id: Id
  media?: MediaRecord
  onNavigate: () => void
  /** Called when the state has neither a picture nor a video of the medium. */
  onMissing: (id: Id) => void
}

function useMissing({ id, media, onMissing }: Props) {
  const isMissing = !media?.image && !media?.video
  useEffect(() => {
    if (isMissing) onMissing(id)
  }, [id, isMissing, onMissing])
}

/** The picture above an article, from edge to edge. */
export const BlogCoverImage = connectMedia((props: Props) => {
  const t = useTranslation()
  const { media, onNavigate } = props
  useMissing(props)
  const { width } = useWindow()
  const { previewSpacing, challengeLayout } = useWindow(getChallengeLayout)
  const uri = getCoverUri(media)
  if (!media || !uri) return null
  return (
    <Ripple
      accessibilityLabel={getMediaLabel(media, t)}
      style={challengeLayout.img}
      onPressIn={mediaCode.preload}
      onPress={onNavigate}
    >
      <Picture uri={fitPicture(uri, width, previewSpacing)} />
    </Ripple>
  )
})

/** A photo or clip among the words of an article. One that is gone leaves no gap. */
export const BlogMediaTile = connectMedia((props: Props) => {
  const t = useTranslation()
  const { id, media, onNavigate } = props
  useMissing(props)
  const { width } = useWindow()
  const isGone = useSelector((state: AppState) => isFailed(state, 'media', id))
  const uri = getCoverUri(media)
  if (!media || !uri) return isGone ? null : <View style={styles.tile} />
  return (
    <Ripple
      accessibilityLabel={getMediaLabel(media, t)}
      style={styles.tile}
      onPressIn={mediaCode.preload}
      onPress={onNavigate}
    >
      <Picture uri={fitPicture(uri, Math.min(width, TEXT_WIDTH), TILE_HEIGHT)} />
      {media.video && (
        <View style={blogStyles.videoIcon}>
          <Icon name="video" size={units.size.icon.small} color={colors.lightGrey} />
        </View>
      )}
    </Ripple>
  )
})

const styles = StyleSheet.create({
  tile: {
    height: TILE_HEIGHT,
    marginBottom: units.spacing,
    overflow: 'hidden',
    backgroundColor: colors.lightGrey,
  },
})
