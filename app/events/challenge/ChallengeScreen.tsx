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

/** More columns than two are at least so wide. */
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
    // Its winners or prizes may have come alone.
    const isHeld = challenge.title !== undefined && !isGone
    // Winners take the place of the cover: a page that shows before them would jump.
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
        {/* The submissions go on and on: keyboards and screen readers reach the way in before them. */}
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

/** Whoever comes back may have uploaded or signed in, and sees what is new for them. */
function useRefetchOnFocus(id: Id) {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const wasCovered = useRef(false)
  useEffect(() => {
    if (isFocused && wasCovered.current) dispatch(getChallengePage(id))
    wasCovered.current = !isFocused
  }, [dispatch, isFocused, id])
}

/** A scroll bar that takes room stands beside the white head as well. */
const ground: ViewStyle & Readonly<Record<'scrollbarColor', string>> = {
  backgroundColor: colors.black,
  scrollbarColor: `#8888 ${colors.white}`,
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  ground,
  /** What stands in place of the submissions isn't high enough to show above the bar. */
  aboveBar: { paddingBottom: 2 * units.buttonHeight },
})
