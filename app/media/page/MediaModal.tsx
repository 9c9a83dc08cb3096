import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { getMediaById } from '../../state/media/media'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { getToggleMetaProp } from '../../state/toggles'
import { CloseButton } from '../../ui/buttons/CloseButton'
import { ModalView } from '../../ui/modals/ModalView'
import { Spinner } from '../../ui/Spinner'
import { centered } from '../../ui/theme/centered'
import { RadiusValues, units } from '../../ui/theme/units'
import { useToggle } from '../../ui/toggles/useToggle'
import { Clip } from '../Clip'
import { getMediaLabel } from '../getMediaLabel'
import DownloadButton from '../sheets/DownloadButton'
import { ZoomablePhoto } from '../zoom/ZoomablePhoto'

/** Shows one medium over any screen. It opens with the toggle "media_modal", whose `mediaId` says which. */
export function MediaModal() {
  const { isOpen, onClose } = useToggle('media_modal')
  const id = useSelector((state: AppState) => getToggleMetaProp(state, 'mediaId'))
  const media = useSelector((state: AppState) => getMediaById(state, id))
  const t = useTranslation()
  const label = media && getMediaLabel(media, t)
  return (
    <ModalView
      coverScreen
      customContents
      label={label}
      swipeToClose={false}
      isOpen={isOpen}
      onClose={onClose}
      style={styles.modal}
    >
      {id !== undefined && (
        <View style={styles.stage}>
          {media ? (
            <MediaView media={media} label={label} />
          ) : (
            <Spinner color={colors.neutralWhite} />
          )}
          <DownloadButton id={id} style={styles.download} />
          <CloseButton color={colors.neutralWhite} style={styles.close} onClose={onClose} />
        </View>
      )}
    </ModalView>
  )
}

function MediaView({ media, label }: { media: MediaRecord; label?: string }) {
  const [isZoomed, setIsZoomed] = useState(false)
  const { video, image, width, height } = media
  const clip = video?.preview_src || video?.src
  if (clip) return <Clip uri={clip} poster={video?.thumbnail?.medium} label={label} fit="contain" />
  const photo = image?.fixed_width_large || image?.large
  if (!photo) return null
  return (
    <ZoomablePhoto
      uri={photo}
      preview={image?.fixed_width_medium || image?.medium}
      label={label}
      size={{ width, height }}
      isZoomed={isZoomed}
      onZoomSet={() => setIsZoomed(true)}
      onZoomReset={() => setIsZoomed(false)}
    />
  )
}

/** White icons must be visible on white photos, too. */
const overPhoto = {
  position: 'absolute',
  zIndex: 2,
  borderRadius: RadiusValues.PILL,
  backgroundColor: colors.hardlyVisible,
} as const

const styles = StyleSheet.create({
  modal: { width: '100%', marginTop: 0 },
  stage: { ...centered, flex: 1, backgroundColor: colors.neutralBlack },
  download: { ...overPhoto, bottom: units.size.bottomInset + 32 },
  close: { ...overPhoto, top: units.size.statusBar + 32, left: 16 },
})
