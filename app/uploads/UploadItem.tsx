import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { BehaviorSubject } from 'rxjs'
import type { UploadStatus } from '../core/actions'
import { colors } from '../core/colors'
import { Clip } from '../media/Clip'
import type { MediaRecord } from '../state/media/mediaRecord'
import { Icon, type IconName } from '../ui/Icon'
import { ProgressBar } from '../ui/ProgressBar'
import { Ripple } from '../ui/Ripple'
import { centered } from '../ui/theme/centered'
import { RadiusValues, units } from '../ui/theme/units'
import { AudioRemovedStatus } from './AudioRemovedStatus'
import { connectItem } from './connectItem'
import { FilePicture } from './FilePicture'

/** What a tile shows. Addresses don't tell which of them are videos. */
export type Source = { uri: string; isVideo: boolean }

type Props = {
  media?: MediaRecord
  status?: UploadStatus
  progress?: BehaviorSubject<number>
  /** Shown in place of the medium. */
  source?: Source
  /** Marks a file that another app has shared: whether it can be uploaded. */
  approved?: boolean
  showError?: boolean
  showProgress?: boolean
  showAudioRemoved?: boolean
  onPress?: () => void
  /** Whether the form shows this one of the uploads. */
  isSelected?: boolean
  style?: StyleProp<ViewStyle>
}

/** One photo or video on its way. */
export function UploadItem({
  media,
  status,
  progress,
  source = media && getSource(media),
  approved,
  showError = false,
  showProgress = true,
  showAudioRemoved = false,
  onPress,
  isSelected,
  style,
}: Props) {
  const label = media?.title || media?.original_filename
  const content = (
    <>
      {source && <Preview {...source} label={onPress ? undefined : label} />}
      {source?.isVideo && showAudioRemoved && <AudioRemovedStatus />}
      {showProgress && <ItemProgress progress={progress} />}
      {showError && status?.error && <Mark icon="close" style={styles.failed} />}
      {approved !== undefined && (
        <Mark
          icon={approved ? 'tickPlain' : 'close'}
          style={approved ? styles.taken : styles.left}
        />
      )}
    </>
  )
  if (!onPress) return <View style={[styles.frame, style]}>{content}</View>
  return (
    <Ripple
      accessibilityRole="tab"
      accessibilityLabel={label}
      aria-selected={isSelected}
      onPress={onPress}
      style={[styles.frame, style]}
    >
      {content}
    </Ripple>
  )
}

export default connectItem(UploadItem)

/** While a video is sent, its record has no picture of it: the file itself shows one. */
function getSource({ video, image }: MediaRecord): Source | undefined {
  const uri = video ? video.preview_src || video.src : image?.medium
  return uri ? { uri, isVideo: Boolean(video) } : undefined
}

const Preview = ({ uri, isVideo, label }: Source & { label?: string }) =>
  isVideo ? <Clip paused uri={uri} label={label} /> : <FilePicture uri={uri} label={label} />

/** An overlay over the part that hasn't been sent yet. */
const ItemProgress = ({ progress, style }: Pick<Props, 'progress' | 'style'>) => (
  <ProgressBar reverse variant="overlay" progress={progress} style={[styles.veil, style]} />
)
/** Only the gallery shows it. */
export const UploadProgress = connectItem(ItemProgress)

const Mark = ({ icon, style }: { icon: IconName; style: StyleProp<ViewStyle> }) => (
  <View style={[styles.mark, style]}>
    <Icon name={icon} size={units.size.icon.mini} color={colors.white} />
  </View>
)

const { spacing, borderRadius } = units
const right = spacing / 2

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    aspectRatio: 1,
    overflow: 'hidden',
    borderRadius,
    backgroundColor: colors.darkGrey,
  },
  veil: { ...StyleSheet.absoluteFill, height: '100%' },
  mark: {
    ...centered,
    position: 'absolute',
    right,
    width: 20,
    height: 20,
    borderRadius: RadiusValues.CIRCLE,
    pointerEvents: 'none',
  },
  failed: { top: right, backgroundColor: colors.strawberry },
  taken: { bottom: right, backgroundColor: colors.alien },
  left: { bottom: right, backgroundColor: colors.strawberry },
})
