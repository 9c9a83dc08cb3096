import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { getChallengePage } from '../../core/actions'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { getUploadMode } from '../../core/config'
import { useIsFocused } from '../../core/navigation/focus'
import type { Params, RouteName } from '../../core/navigation/routes'
import type { ScreenProps } from '../../core/navigation/screen'
import { useTranslation } from '../../core/texts/translation'
import { MasonryPagedGrid } from '../../media/grid/MasonryPagedGrid'
import type { ChallengeRecord } from '../../state/events/challengeDetails'
import { connectChallenge } from '../../state/events/connectChallenge'
import { connectChallengeMedia } from '../../state/events/connectChallenges'
import { isConnected } from '../../state/network'
import type { UserRecord } from '../../state/users/users'
import { Header } from '../../ui/Header'
import { EmptyState } from '../../ui/loading/EmptyState'
import { MissingRecord } from '../../ui/loading/MissingRecord'
import { useIsGone } from '../../ui/loading/useIsGone'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { usePageTitle } from '../../ui/usePageTitle'
import UploadErrors from '../../uploads/UploadErrors'
import { AboutSheet } from './AboutSheet'
import { ChallengeCover } from './ChallengeCover'
import { ChallengeDetails } from './ChallengeDetails'
import { JoinBar } from './JoinBar'
import { useDeadline } from './useDeadline'

/** A photo or video challenge: what it asks for, who has won, what was handed in, and the way to join. */
export default function ChallengeScreen({ route: { params } }: ScreenProps) {
  return <Content id={String(params?.['id'] ?? '')} />
}

type Props = ChallengeRecord & {
  id?: Id
  firstPhotographer?: UserRecord
  navigate: (routeName: RouteName, params?: Params) => void
}

/** The least width of a column, if there are more than two. */
const COLUMN = 360

const Content = connectChallenge(
  ({ id = '', firstPhotographer, navigate, ...challenge }: Props) => {
    const t = useTranslation()
    const { width } = useWindow()
    const isOnline = useSelector(isConnected)
    const [isReading, setIsReading] = useState(false)
    const deadline = useDeadline(challenge.end_date)
    useRefetchOnFocus(id)
    usePageTitle(challenge.title)

    const isGone = useIsGone('challenges', id)
    // The state may have only the winners or prizes of the challenge so far.
    const isHeld = challenge.title !== undefined && !isGone
    // Winners replace the cover: if the page showed before they have loaded, its content would jump.
    const isWhole = isHeld && (deadline.active || !isOnline || challenge.winners !== undefined)
    const isOpen = isHeld && deadline.active && getUploadMode() !== 'none'
    return (
      <View style={styles.screen}>
        <Header
          fixed
          clear
          backBlack
          matchStatusBar
          backIcon="chevronLeft"
          backSize={units.size.icon.small}
        />
        {/* The bar precedes the endless list, so that keyboards and screen readers can reach it. */}
        {isOpen && <JoinBar id={id} challenge={challenge} navigate={navigate} />}
        {isOpen && <UploadErrors />}
        {isWhole ? (
          <Submissions
            id={id}
            darkMode
            columns={Math.max(2, Math.trunc(width / COLUMN))}
            wrapStyle={styles.ground}
            style={isOpen && styles.aboveBar}
            header={
              <>
                {!challenge.winners?.length && <ChallengeCover media={challenge.featured_media} />}
                <ChallengeDetails
                  challenge={challenge}
                  firstPhotographer={firstPhotographer}
                  deadline={deadline}
                  isReading={isReading}
                  onRead={setIsReading}
                />
              </>
            }
            empty={<EmptyState darkMode icon="media" text={t('challenge.no_submission')} />}
          />
        ) : (
          <MissingRecord kind="challenges" id={id} get={getChallengePage} />
        )}
        <AboutSheet
          isOpen={isReading}
          onClose={() => setIsReading(false)}
          title={challenge.title}
          description={challenge.description}
        />
      </View>
    )
  },
)

const Submissions = connectChallengeMedia(MasonryPagedGrid)

/** Refetches the challenge when the user comes back, who may have uploaded or signed in meanwhile. */
function useRefetchOnFocus(id: Id) {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const wasCovered = useRef(false)
  useEffect(() => {
    if (isFocused && wasCovered.current) dispatch(getChallengePage(id))
    wasCovered.current = !isFocused
  }, [dispatch, isFocused, id])
}

/** Where the scroll bar takes up room, it also runs beside the white header: its track is white. */
const ground: ViewStyle & Readonly<Record<'scrollbarColor', string>> = {
  backgroundColor: colors.black,
  scrollbarColor: `#8888 ${colors.white}`,
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  ground,
  /** Keeps the empty state from lying under `JoinBar`. */
  aboveBar: { paddingBottom: 2 * units.buttonHeight },
})
