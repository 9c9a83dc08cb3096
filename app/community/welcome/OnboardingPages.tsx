import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import {
  CommunityEventActionType,
  CommunityEventCategory,
  CommunityEventLocation,
} from '../../core/analytics/community'
import { trackEvent } from '../../core/analytics/track'
import type { Id, UserAttributes } from '../../core/api'
import { colors } from '../../core/colors'
import { usePortraitLock } from '../../core/navigation/usePortraitLock'
import i18n, { useTranslation } from '../../core/texts/translation'
import { Clip } from '../../media/Clip'
import { TextButton } from '../../ui/buttons/TextButton'
import { ModalView } from '../../ui/modals/ModalView'
import type { SheetHandle } from '../../ui/modals/Sheet.types'
import { PageDots } from '../../ui/tabs/PageDots'
import { Pager } from '../../ui/tabs/Pager'
import { TurnButtons } from '../../ui/tabs/TurnButtons'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { RadiusValues, units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { getFullName } from '../../users/getFullName'
import { UserAvatar } from '../../users/UserAvatar'
import { UserHeroBadge } from '../../users/UserHeroBadge'
import { getIntroductionVideo } from '../introductionVideos'
import { getParagraphs, getText } from './texts'

type Manager = Readonly<Partial<UserAttributes>>

/** The first page introduces the community's manager, the others show a film. `height` is a share of the window. */
const pages = [
  { key: '1' },
  { key: '2', film: { name: 'S2', height: 0.3, fit: 'contain' } },
  { key: '3', film: { name: 'S3', height: 0.2, fit: 'contain' } },
  { key: '4', film: { name: 'S4', height: 0.2, fit: 'cover' } },
] as const
const keys = pages.map(({ key }) => key)

type Props = {
  communityId: Id
  slug: string
  manager: Manager
  /** Called however the welcome was closed. */
  onClose: () => void
}

/** Tells a new member what the community is for. */
export function OnboardingPages({ communityId, slug, manager, onClose }: Props) {
  const t = useTranslation()
  const { height } = useWindow()
  const modal = useRef<SheetHandle>(null)
  const [index, setIndex] = useState(0)
  usePortraitLock()

  const { FEED_ONBOARDING_CLICK, FEED_ONBOARDING_IMPRESSION } = CommunityEventCategory
  const report = (category: string, action: string, position: number) =>
    trackEvent({
      category,
      action,
      label: JSON.stringify({ community_id: communityId, position: `${position}` }),
      property: CommunityEventLocation.FEED,
    })
  const reportPage = (position: number) =>
    report(FEED_ONBOARDING_IMPRESSION, CommunityEventActionType.IMPRESSION, position)
  const handleOpening = useEffectEvent(() => reportPage(0))
  useEffect(() => handleOpening(), [])

  const turn = (next: number) => {
    if (next === index) return
    setIndex(next)
    reportPage(next)
  }
  const handleClose = () => {
    report(FEED_ONBOARDING_CLICK, CommunityEventActionType.CLICK, index)
    onClose()
  }
  const isLast = index === pages.length - 1
  const handlePress = () => (isLast ? modal.current?.close() : turn(index + 1))

  return (
    <ModalView
      isOpen
      coverScreen
      customContents
      getModal={modal}
      label={getText(t, slug, 'screen_1.title')}
      style={styles.modal}
      onClose={handleClose}
    >
      <View style={[styles.card, { height: Math.min(height - TURNING - 2 * spacing, MAX_HEIGHT) }]}>
        <Pager
          keys={keys}
          index={index}
          onChange={turn}
          renderPage={(key) => (
            <Page
              page={Number(key)}
              isCurrent={key === keys[index]}
              slug={slug}
              manager={manager}
            />
          )}
        />
        <View style={styles.foot}>
          <TextButton
            fullWidth
            size="small"
            variant="black"
            label={getText(t, slug, `screen_${index + 1}.cta`)}
            onPress={handlePress}
          />
        </View>
      </View>
      <View style={styles.turning}>
        <PageDots index={index} count={pages.length} />
        <TurnButtons index={index} count={pages.length} onTurn={turn} />
      </View>
    </ModalView>
  )
}

type PageProps = { page: number; isCurrent: boolean; slug: string; manager: Manager }

function Page({ page, isCurrent, slug, manager }: PageProps) {
  const t = useTranslation()
  const { height } = useWindow()
  const film = pages.flatMap((one) =>
    Number(one.key) === page && 'film' in one ? one.film : [],
  )[0]
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {film ? (
        <View style={[styles.film, { height: film.height * height }]}>
          <Clip
            uri={getIntroductionVideo(`${film.name}-app.mp4`, '12may', slug, i18n.language)}
            fit={film.fit}
            paused={!isCurrent}
          />
        </View>
      ) : (
        <UserPreview manager={manager} subtitle={getText(t, slug, 'user.subtitle')} />
      )}
      <Text accessibilityRole="header" style={[styles.title, film && styles.filmText]}>
        {getText(t, slug, `screen_${page}.title`)}
      </Text>
      {getParagraphs(slug, page).map((text) => (
        <Text key={text} style={[styles.text, film && styles.filmText]}>
          {text}
        </Text>
      ))}
    </ScrollView>
  )
}

const UserPreview = ({ manager, subtitle }: { manager: Manager; subtitle: string }) => (
  <View style={styles.person}>
    <View>
      <UserAvatar avatar={manager.avatar} viewMode="feed" style={styles.avatar} />
      <UserHeroBadge
        badges={manager.badges}
        isActiveHero={manager.active_hero}
        showTooltip={false}
      />
    </View>
    <View style={styles.names}>
      <Text style={styles.name}>{getFullName(manager)}</Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
    </View>
  </View>
)

const { spacing } = units
/** The greatest height of the card, and the height of the room for the dots below it. */
const MAX_HEIGHT = 488
const TURNING = 56

const styles = StyleSheet.create({
  modal: { justifyContent: 'center', alignItems: 'center' },
  card: {
    width: '100%',
    maxWidth: 400,
    overflow: 'hidden',
    borderRadius: units.borderRadiusXLarge,
    backgroundColor: colors.white,
  },
  page: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: 1.5 * spacing,
    padding: 3 * spacing,
    paddingBottom: 2 * spacing,
  },
  foot: { paddingHorizontal: 3 * spacing, paddingBottom: 2 * spacing },
  turning: { ...centered, width: '100%', maxWidth: 400, height: TURNING },
  film: {
    overflow: 'hidden',
    borderRadius: units.borderRadius,
    backgroundColor: colors.neutral300,
  },
  title: { ...font.headlineH4, color: colors.textMain },
  text: { ...font.bodyM, color: colors.textMain },
  filmText: { textAlign: 'center' },
  person: { flexDirection: 'row', alignItems: 'center', gap: 2 * spacing },
  avatar: { width: 64, height: 64, borderRadius: RadiusValues.CIRCLE },
  names: { flexShrink: 1 },
  name: { ...font.bodyLBold, color: colors.textMain },
  subtitle: { ...font.bodyS, color: colors.neutral800 },
})
