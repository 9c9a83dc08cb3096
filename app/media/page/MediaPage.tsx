import { mapValues } from 'es-toolkit'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { trackEvent } from '../../core/analytics/track'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useBackPress, useIsFocused } from '../../core/navigation/focus'
import { getWindow } from '../../platform/device'
import type { AppState } from '../../state'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { isSignedIn } from '../../state/users/auth'
import { ScrollableModal } from '../../ui/modals/ScrollableModal'
import { AnimatedScrollView } from '../../ui/scrolling/AnimatedScrollView'
import { MovingView } from '../../ui/scrolling/MovingView'
import { useInterpolated } from '../../ui/scrolling/sharedNumber'
import { useCollapser } from '../../ui/scrolling/useCollapser'
import { gradient } from '../../ui/theme/gradient'
import { units } from '../../ui/theme/units'
import { calculateMediaSize } from '../cards/mediaSize'
import { controlHeight } from '../cards/mediaStyles'
import { DownloadSheet, MediaActionSheet } from '../sheets/sheets'
import CondensedControls from './CondensedControls'
import { type ClipState, LargeMedia } from './LargeMedia'
import MediaControls from './MediaControls'
import { MediaDetails } from './MediaDetails'
import { MediaHeader } from './MediaHeader'
import { MediaInfo } from './MediaInfo'
import { mediaLayout } from './mediaLayout'

const { header: headerHeight, bottomInset } = units.size

/** What can open over the page, with the analytics event of each. */
const sheets = {
  info: { name: 'media_screen_open_info', category: 'more_info' },
  share: { name: 'media_screen_open_download', category: 'share' },
  actions: { name: 'media_screen_open_actions', category: 'media_actions' },
  zoom: { name: 'media_screen_zoom', category: 'media_focus' },
} as const

type Props = {
  id: Id
  media: MediaRecord
  clip: ClipState
  onBack: () => void
}

/** A medium with its controls and all that is known of it. */
export function MediaPage({ id, media, clip, onBack }: Props) {
  const [sheet, setSheet] = useState<keyof typeof sheets>()
  const label = useSelector(isSignedIn) ? 'signedIn' : 'signedOut'
  const { isLandscape, ...window } = useSelector((state: AppState) => state.window)
  const { clampedScroll, onScroll, show } = useCollapser(headerHeight)
  const headerTop = useInterpolated(clampedScroll, [0, headerHeight], [0, -headerHeight])
  const headerOpacity = useInterpolated(clampedScroll, [0, headerHeight / 2], [1, 0.2])
  const isFocused = useIsFocused()
  const close = useCallback(() => setSheet(undefined), [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: a turned page begins at its top, with its photo at rest.
  useEffect(() => {
    show()
    setSheet((open) => (open === 'zoom' ? undefined : open))
  }, [show, isLandscape])

  const property = media.video ? 'video' : 'photo'
  // Memoised: the page isn't drawn again when a sheet over it comes or goes.
  const open = useMemo(
    () =>
      mapValues(sheets, (event, next) => () => {
        setSheet(next)
        trackEvent({ ...event, action: id, label, property })
      }),
    [id, label, property],
  )
  const isZoomed = sheet === 'zoom'
  useBackPress(close, isZoomed)
  const controls = { id, onShare: open.share, onAction: open.actions }
  const large = (
    <LargeMedia
      media={media}
      clip={clip}
      isLandscape={isLandscape}
      isZoomed={isZoomed}
      onZoomSet={open.zoom}
      onZoomReset={close}
    />
  )
  const header = (
    <MediaHeader
      media={media}
      isLandscape={isLandscape}
      onBackPress={onBack}
      onActionPress={open.share}
    />
  )

  return (
    <View style={mediaLayout.container}>
      {isFocused && <StatusBar translucent hidden={isLandscape} barStyle="light-content" />}
      {isLandscape ? (
        <>
          {!isZoomed && (
            <View style={[mediaLayout.headerWrapperLandscape, styles.top, styles.shade]}>
              {header}
            </View>
          )}
          {large}
          {!isZoomed && !media.video && <CondensedControls {...controls} />}
        </>
      ) : (
        <>
          {!isZoomed && (
            <MovingView
              translateY={headerTop}
              opacity={headerOpacity}
              style={[mediaLayout.headerWrapper, styles.top, styles.header]}
            >
              {header}
            </MovingView>
          )}
          <AnimatedScrollView
            scrollEnabled={!isZoomed}
            style={styles.page}
            contentContainerStyle={styles.content}
            onScroll={onScroll}
          >
            <View style={[styles.stage, { height: getHeight(media, window) }]}>{large}</View>
            <MediaControls {...controls} />
            <MediaInfo id={id} media={media} onShowingInfo={open.info} />
          </AnimatedScrollView>
        </>
      )}
      {sheet === 'info' && (
        <ScrollableModal
          isOpen
          onClose={close}
          style={styles.panel}
          render={(content) => <MediaDetails id={id} onClose={close} {...content} />}
        />
      )}
      {sheet === 'share' && <DownloadSheet id={id} onClose={close} />}
      {sheet === 'actions' && <MediaActionSheet id={id} onClose={close} onLeave={onBack} />}
    </View>
  )
}

/** As wide as the window, but never so high that header and controls have no room beside it. */
function getHeight(media: MediaRecord, window: { width: number; height: number }) {
  const { aspectRatio } = calculateMediaSize({ media })
  const controls = controlHeight * (getWindow().isTablet ? 2 : 1)
  const room = window.height - headerHeight - controls - bottomInset
  return Math.max(75, Math.min(window.width * aspectRatio, room))
}

const styles = StyleSheet.create({
  page: { width: '100%' },
  content: { paddingTop: headerHeight, paddingBottom: 4 * units.spacing },
  /** A zoomed photo lies over what follows. */
  stage: { width: '100%', zIndex: 1 },
  /** The header comes first, so that keyboards and screen readers begin with it, but it lies over what follows. */
  top: { zIndex: 1 },
  header: { backgroundColor: colors.neutralBlack },
  /** The back button is white, and the photo may be white, too. */
  shade: gradient('linear-gradient(to bottom, rgba(0, 0, 0, 0.5), rgba(0, 0, 0, 0))'),
  panel: {
    backgroundColor: colors.darkestGrey,
    paddingTop: 0,
    paddingLeft: 0,
    paddingRight: 0,
    overflow: 'hidden',
  },
})
