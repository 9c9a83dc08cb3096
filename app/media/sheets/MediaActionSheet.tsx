/*
 * Leads through a set of small panels to hide, report or delete a medium, or to act on its author.
 * `usePanels` holds the name of the active panel, and the handlers move on by naming the next one.
 * The panels about the author come from `useMemberPanels`, which shares the same `sheet`, so both
 * sets behave as one dialog. Once something is done, the sheet closes and the screen of the medium
 * is left too.
 */
import { useDispatch } from 'react-redux'
import { blockMedium, MEDIA_DELETE } from '../../core/actions'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import { getReportLink } from '../../core/webLinks'
import { openWebPage } from '../../platform/webPage'
import type { AppState } from '../../state'
import { connect } from '../../state/connect'
import { getMediaById } from '../../state/media/media'
import { isMe } from '../../state/users/me'
import { getUserById } from '../../state/users/users'
import { type Panel, PanelSheet, usePanels } from '../../ui/modals/PanelSheet'
import { getFullName } from '../../users/getFullName'
import { useMemberPanels } from '../../users/useMemberPanels'
import { MediaAlerts } from './MediaAlerts'

type Props = {
  id: Id
  /** Who made the medium; empty when unknown. */
  userId: Id
  userName?: string
  isOwnMedia: boolean
  canDelete: boolean
  onClose: () => void
  /** Leaves the screen of the medium, after it was hidden, reported or deleted. */
  onLeave: () => void
}

/**
 * Joins the names of the member panels with those defined here, so that `show` and `ask` accept
 * both.
 */
type Name = keyof ReturnType<typeof useMemberPanels>['panels'] | OwnName
type OwnName = 'main' | 'blockMedia' | 'confirmBlockMedia' | 'delete' | 'confirmDelete'

/** What one can do about a medium and its author. */
function MediaActionSheet({
  id,
  userId,
  userName,
  isOwnMedia,
  canDelete,
  onClose,
  onLeave,
}: Props) {
  const t = useTranslation()
  const dispatch = useDispatch()
  // One's own medium goes straight to the question about deletion. If it may not be deleted, the
  // main panel is used, without the choices about the author.
  const sheet = usePanels<Name>(isOwnMedia && canDelete ? 'delete' : 'main')
  const handleDone = () => {
    onClose()
    onLeave()
  }
  const member = useMemberPanels({
    id: userId,
    name: userName,
    sheet,
    onDone: handleDone,
  })

  // There is no confirming panel: the form opens as a web page, and the sheet and the screen are
  // left at once.
  const handleReportMedia = () => {
    openWebPage(getReportLink(id))
    handleDone()
  }
  // The confirmation follows directly on the dispatch and doesn't wait for an answer, unlike a
  // deletion, which goes through `sheet.ask`.
  const handleBlockMedia = () => {
    dispatch(blockMedium(id))
    sheet.show('confirmBlockMedia')
  }
  // `ask` supplies callbacks that travel inside the action, so whoever handles the action can
  // report back to the sheet. 'confirmDelete' is the panel that belongs to a completed deletion.
  const handleDelete = () =>
    sheet.ask(
      (callbacks) => dispatch({ type: MEDIA_DELETE, ids: [id], ...callbacks }),
      'confirmDelete',
    )

  const critical = (label: string, onPress: () => void) => ({ label, onPress, isCritical: true })
  const cancel = { label: t('common.cancel') }
  const done = { label: t('common.done'), onPress: handleDone }

  // The `Record` type makes a name without a panel a type error. The member panels are spread
  // first, so a panel below would win over one of the same name.
  const panels: Readonly<Record<Name, Panel>> = {
    ...member.panels,
    main: {
      title: t('media.actions.title'),
      choices: [
        // Nobody blocks or reports themselves.
        ...(isOwnMedia || !userId ? [] : member.choices),
        critical(t('media.actions.block_media'), () => sheet.show('blockMedia')),
        critical(t('media.actions.report_media'), handleReportMedia),
        { ...cancel, variant: 'black' },
      ],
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
    delete: {
      title: t('media.actions.delete'),
      subtitle: t('media.actions.delete_confirm'),
      alerts: <MediaAlerts />,
      choices: [critical(t('common.delete'), handleDelete), cancel],
    },
    confirmDelete: {
      icon: 'trash',
      title: t('media.actions.delete_done'),
      subtitle: t('media.actions.delete_done_info'),
      choices: [done],
    },
  }
  // The prefix of the name carries meaning: a panel called 'confirm…' counts as the end of an
  // action, and closing it also leaves the screen. A new final panel has to follow this, and a
  // mere question must not.
  return (
    <PanelSheet
      name={sheet.active}
      panel={panels[sheet.active]}
      isWorking={sheet.isWorking}
      // However the last panel is closed, nobody is left with the page of what they have deleted, blocked or reported.
      onClose={sheet.active.startsWith('confirm') ? handleDone : onClose}
    />
  )
}

/**
 * An unknown medium gives an empty `userId`, which keeps the choices about the author out of the
 * main panel. A missing policy means that deletion isn't allowed.
 */
function mapState(state: AppState, { id }: { id: Id }) {
  const media = getMediaById(state, id)
  const userId = media?.user ?? ''
  const user = getUserById(state, userId)
  return {
    userId,
    userName: getFullName(user),
    isOwnMedia: isMe(state, userId),
    canDelete: media?.meta.policy?.delete ?? false,
  }
}

export default connect(mapState)(MediaActionSheet)
