import { type ReactNode, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import {
  blockMedium,
  blockUser,
  type Callbacks,
  MEDIA_DELETE,
  USER_REPORT,
} from '../../core/actions'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { getReportLink } from '../../core/webLinks'
import { openWebPage } from '../../platform/webPage'
import type { AppState } from '../../state'
import { connect } from '../../state/connect'
import { getMediaById } from '../../state/media/media'
import { getCurrentUserId } from '../../state/users/me'
import { getUserById } from '../../state/users/users'
import { TextButton, type TextButtonProps } from '../../ui/buttons/TextButton'
import { Icon, type IconName } from '../../ui/Icon'
import { ModalView } from '../../ui/modals/ModalView'
import { Succession } from '../../ui/modals/Succession'
import { getModals } from '../../ui/theme/modals'
import { MINIMUM_FONT_SCALE } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { MediaAlerts } from './MediaAlerts'

type SheetName =
  | 'main'
  | 'block'
  | 'confirmBlock'
  | 'blockMedia'
  | 'confirmBlockMedia'
  | 'reportUser'
  | 'confirmReportUser'
  | 'delete'
  | 'confirmDelete'

type Props = {
  id: Id
  /** Who made the medium; empty when unknown. */
  userId: Id
  userName?: string
  isOwnMedia: boolean
  canDelete: boolean
  onBlock: (id: Id) => void
  onBlockMedia: (id: Id) => void
  onReportUser: (id: Id, callbacks: Callbacks) => void
  onDelete: (id: Id, callbacks: Callbacks) => void
  onClose: () => void
  /** Leaves the screen of the medium, after it was hidden, reported or deleted. */
  onLeave: () => void
}

/** What one can do about a medium and its author. Each choice is confirmed first, and its result after. */
export function MediaActionSheet({
  id,
  userId,
  userName,
  isOwnMedia,
  canDelete,
  onBlock,
  onBlockMedia,
  onReportUser,
  onDelete,
  onClose,
  onLeave,
}: Props) {
  const t = useTranslation()
  const [active, setActive] = useState<SheetName>(isOwnMedia && canDelete ? 'delete' : 'main')
  const [isWorking, setIsWorking] = useState(false)

  const handleDone = () => {
    onClose()
    onLeave()
  }
  const handleReportMedia = () => {
    openWebPage(getReportLink(id))
    handleDone()
  }
  const handleBlock = () => {
    onBlock(userId)
    setActive('confirmBlock')
  }
  const handleBlockMedia = () => {
    onBlockMedia(id)
    setActive('confirmBlockMedia')
  }
  /** Shows the next sheet only after the service has agreed. */
  const ask = (request: typeof onDelete, about: Id, next: SheetName) => () => {
    setIsWorking(true)
    const stop = () => setIsWorking(false)
    const handleSuccess = () => {
      stop()
      setActive(next)
    }
    request(about, { onSuccess: handleSuccess, onReject: stop })
  }

  const named = (key: 'block_user' | 'report_user') =>
    userName ? t(`media.actions.${key}`, { userName }) : t(`media.actions.${key}_fallback`)
  const blockLabel = named('block_user')
  const reportLabel = named('report_user')

  const critical = (label: string, onPress: () => void) => ({ label, onPress, isCritical: true })
  const block = critical(blockLabel, () => setActive('block'))
  const cancel = { label: t('common.cancel'), onPress: onClose }
  const done = { label: t('common.done'), onPress: handleDone }

  const sheets: Readonly<Record<SheetName, CardProps>> = {
    main: {
      title: t('media.actions.title'),
      choices: [
        // Nobody blocks or reports themselves.
        ...(isOwnMedia || !userId
          ? []
          : [block, critical(reportLabel, () => setActive('reportUser'))]),
        critical(t('media.actions.block_media'), () => setActive('blockMedia')),
        critical(t('media.actions.report_media'), handleReportMedia),
        { ...cancel, variant: 'black' },
      ],
    },
    block: {
      title: blockLabel,
      subtitle: t('media.actions.block_user_info'),
      choices: [critical(t('media.actions.block'), handleBlock), cancel],
    },
    confirmBlock: {
      icon: 'close',
      title: t('media.actions.blocked'),
      subtitle: t('media.actions.block_user_info'),
      choices: [done],
    },
    blockMedia: {
      title: t('media.actions.block_media'),
      subtitle: t('media.actions.block_media_info'),
      choices: [critical(t('media.actions.block'), handleBlockMedia), cancel],
    },
    confirmBlockMedia: {
      icon: 'close',
      title: t('media.actions.blocked'),
      subtitle: t('media.actions.block_media_info_confirm'),
      choices: [done],
    },
    reportUser: {
      title: reportLabel,
      subtitle: t('media.actions.report_user_info'),
      choices: [
        critical(t('media.actions.report'), ask(onReportUser, userId, 'confirmReportUser')),
        cancel,
      ],
    },
    confirmReportUser: {
      title: t('media.actions.reported'),
      subtitle: t('media.actions.report_user_info_confirm'),
      choices: [block, done],
    },
    delete: {
      title: t('media.actions.delete'),
      subtitle: t('media.actions.delete_confirm'),
      alerts: <MediaAlerts />,
      choices: [critical(t('common.delete'), ask(onDelete, id, 'confirmDelete')), cancel],
    },
    confirmDelete: {
      icon: 'trash',
      title: t('media.actions.delete_done'),
      subtitle: t('media.actions.delete_done_info'),
      choices: [done],
    },
  }

  return (
    <ModalView isOpen customContents onClose={onClose}>
      <Succession name={active}>
        <Card {...sheets[active]} isWorking={isWorking} />
      </Succession>
    </ModalView>
  )
}

type Choice = TextButtonProps & { label: string; isCritical?: boolean }
type CardProps = {
  icon?: IconName
  title: string
  subtitle?: string
  alerts?: ReactNode
  choices: readonly Choice[]
}

/** One question, or its answer. */
function Card({
  icon,
  title,
  subtitle,
  alerts,
  choices,
  isWorking,
}: CardProps & { isWorking: boolean }) {
  const { modalStyles } = getModals()
  const centered = icon && styles.centered
  return (
    <View style={[modalStyles.box, styles.card]}>
      {icon && (
        <Icon
          name={icon}
          size={units.size.icon.xlarge}
          color={colors.critical}
          style={styles.icon}
        />
      )}
      <Text
        accessibilityRole="header"
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={MINIMUM_FONT_SCALE}
        style={[modalStyles.title, centered]}
      >
        {title}
      </Text>
      {subtitle && <Text style={[modalStyles.subtitle, centered]}>{subtitle}</Text>}
      {alerts}
      <View style={styles.choices}>
        {choices.map(({ isCritical = false, ...choice }) => (
          <TextButton
            key={choice.label}
            fullWidth
            variant="outline"
            labelAdjustFontSizeToFit
            labelStyle={isCritical && styles.critical}
            style={styles.choice}
            loading={isCritical && isWorking}
            {...choice}
          />
        ))}
      </View>
    </View>
  )
}

function mapState(state: AppState, { id }: { id: Id }) {
  const media = getMediaById(state, id)
  const userId = media?.user ?? ''
  const user = getUserById(state, userId)
  return {
    userId,
    userName: user && `${user.first_name} ${user.last_name ?? ''}`.trim(),
    isOwnMedia: userId !== '' && userId === getCurrentUserId(state),
    canDelete: media?.meta.policy?.delete ?? false,
  }
}

export default connect(mapState, {
  onBlock: blockUser,
  onBlockMedia: blockMedium,
  onReportUser: (id: Id, callbacks: Callbacks) =>
    ({ type: USER_REPORT, id, ...callbacks }) as const,
  onDelete: (id: Id, callbacks: Callbacks) =>
    ({ type: MEDIA_DELETE, ids: [id], ...callbacks }) as const,
})(MediaActionSheet)

const { spacing, size } = units

const styles = StyleSheet.create({
  card: {
    gap: spacing / 2,
    paddingTop: 3 * spacing,
    paddingBottom: units.modalPaddingHorizontal,
    marginBottom: spacing + size.bottomInset,
  },
  icon: { alignSelf: 'center', marginBottom: spacing },
  centered: { textAlign: 'center' },
  choices: { gap: spacing, marginTop: spacing },
  /** Room for long names. */
  choice: { paddingHorizontal: 2 * spacing },
  critical: { color: colors.critical },
})
