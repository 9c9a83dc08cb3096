import { useEffect, useState } from 'react'
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { capitalize } from '../../core/texts/text'
import { type Translate, useTranslation } from '../../core/texts/translation'
import { connectMedia } from '../../state/media/connectMedia'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { Icon, type IconName } from '../../ui/Icon'
import { TransitionView } from '../../ui/TransitionView'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

const { size } = units

type Props = {
  id: Id
  media?: MediaRecord
  /** Whether the medium belongs to the signed-in user, who sees more of its status. */
  isMe?: boolean
  processing?: boolean
  showStatus?: boolean
  /** A touch lets the label slide out. */
  showLabel?: boolean
  showVideoIcon?: boolean
  style?: StyleProp<ViewStyle>
}

/** Marks a medium that is new, under review or featured, and one that is a clip. */
export function StatusIcon({
  media,
  isMe = false,
  processing = false,
  showStatus = true,
  showLabel = false,
  showVideoIcon = false,
  style,
}: Props) {
  const t = useTranslation()
  const [isOpen, open] = useBrief()
  const status = showStatus && getStatus(t, { media, isMe, processing })
  const isClip = showVideoIcon && Boolean(media?.video)
  if (!status && !isClip) return null
  return (
    <View style={[styles.row, style]}>
      {status && <Status {...status} isOpen={isOpen} onPress={showLabel ? open : undefined} />}
      {isClip && (
        <TransitionView
          to={{ opacity: isOpen ? 0 : 1 }}
          duration={100}
          delay={isOpen ? 0 : 1300}
          style={styles.clip}
        >
          <Icon name="video" size={size.icon.grid} color={colors.neutralWhite} />
        </TransitionView>
      )}
    </View>
  )
}

export default connectMedia(StatusIcon)

function getStatus(
  t: Translate,
  { media, isMe, processing }: Pick<Props, 'media' | 'isMe' | 'processing'>,
) {
  if (processing && isMe)
    return { label: capitalize(t('media.processing')), icon: 'inReview' } as const
  if (media?.pending && isMe) return { label: t('media.in_review'), icon: 'inReview' } as const
  if (media?.starred) return { label: t('media.featured'), icon: 'star' } as const
  return undefined
}

type StatusProps = { label: string; icon: IconName; isOpen: boolean; onPress?: () => void }

const BOX = 24

function Status({ label, icon, isOpen, onPress }: StatusProps) {
  const [width, setWidth] = useState(0)
  // The label is drawn from the first press on: few are ever opened, and grids have hundreds.
  const [hasOpened, setHasOpened] = useState(isOpen)
  if (isOpen && !hasOpened) setHasOpened(true)
  return (
    <Pressable
      disabled={!onPress}
      // The accessible label already says what a press shows, and the Tab key should stop at each picture only once.
      tabIndex={-1}
      accessibilityRole="image"
      accessibilityLabel={label}
      style={styles.status}
      onPress={onPress}
    >
      <TransitionView
        to={{ width: isOpen ? BOX + width : BOX }}
        duration={200}
        delay={isOpen ? 200 : 1250}
        style={styles.box}
      >
        <Icon name={icon} size={size.icon.small} color={colors.neutralWhite} />
        {hasOpened && (
          <TransitionView
            to={{ opacity: isOpen ? 1 : 0 }}
            duration={isOpen ? 500 : 300}
            delay={isOpen ? 0 : 1000}
            style={styles.label}
            onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          >
            <Text numberOfLines={1} style={styles.text}>
              {label}
            </Text>
          </TransitionView>
        )}
      </TransitionView>
    </Pressable>
  )
}

/** How long the label opens, in milliseconds, before it begins to close again. */
const ENTRANCE = 500

function useBrief() {
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => {
    if (!isOpen) return
    const timer = setTimeout(() => setIsOpen(false), ENTRANCE)
    return () => clearTimeout(timer)
  }, [isOpen])
  return [isOpen, () => setIsOpen(true)] as const
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, pointerEvents: 'box-none' },
  /** Keeps the touch area as small as the icon: on a small tile, little else would be left for opening the photo. */
  status: { overflow: 'hidden' },
  // White icons must be visible on white pictures, too.
  box: {
    height: BOX,
    justifyContent: 'center',
    alignItems: 'flex-start',
    paddingLeft: 1,
    borderRadius: BOX / 2,
    backgroundColor: colors.hardlyVisible,
    overflow: 'hidden',
  },
  clip: {
    // The icon of a clip is wider than the star, so its disc extends beyond its box.
    padding: 3,
    margin: -3,
    borderRadius: BOX,
    backgroundColor: colors.hardlyVisible,
    // Presses go to the picture.
    pointerEvents: 'none',
  },
  label: { position: 'absolute', left: BOX, paddingHorizontal: 4 },
  text: { ...font.bodyS, color: colors.neutralWhite },
})
