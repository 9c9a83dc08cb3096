import { useDispatch } from 'react-redux'
import { blockUser, USER_REPORT } from '../core/actions'
import type { Id } from '../core/api'
import { useTranslation } from '../core/texts/translation'
import type { Choice, Panel, usePanels } from '../ui/modals/PanelSheet'

type Name = 'block' | 'confirmBlock' | 'reportUser' | 'confirmReportUser'

type Options = {
  id: Id
  /** Missing while the member's record hasn't loaded. */
  name?: string
  /** The `usePanels` of the sheet that these panels belong to. */
  sheet: Pick<ReturnType<typeof usePanels<Name>>, 'show' | 'ask'>
  onDone: () => void
}

/** What one can do about a member: the choices for a sheet's first panel, and the panels that they lead to. */
export function useMemberPanels({ id, name, sheet: { show, ask }, onDone }: Options) {
  const t = useTranslation()
  const dispatch = useDispatch()

  const named = (key: 'block_user' | 'report_user') =>
    name ? t(`media.actions.${key}`, { userName: name }) : t(`media.actions.${key}_fallback`)
  const blockLabel = named('block_user')
  const reportLabel = named('report_user')

  const handleBlock = () => {
    dispatch(blockUser(id))
    show('confirmBlock')
  }
  const handleReport = () =>
    ask((callbacks) => dispatch({ type: USER_REPORT, id, ...callbacks }), 'confirmReportUser')

  const block: Choice = { label: blockLabel, isCritical: true, onPress: () => show('block') }
  const report: Choice = { label: reportLabel, isCritical: true, onPress: () => show('reportUser') }
  const cancel = { label: t('common.cancel') }
  const done = { label: t('common.done'), onPress: onDone }

  const panels: Readonly<Record<Name, Panel>> = {
    block: {
      title: blockLabel,
      subtitle: t('media.actions.block_user_info'),
      choices: [
        { label: t('media.actions.block'), isCritical: true, onPress: handleBlock },
        cancel,
      ],
    },
    confirmBlock: {
      icon: 'close',
      title: t('media.actions.blocked'),
      subtitle: t('media.actions.block_user_info'),
      choices: [done],
    },
    reportUser: {
      title: reportLabel,
      subtitle: t('media.actions.report_user_info'),
      choices: [
        { label: t('media.actions.report'), isCritical: true, onPress: handleReport },
        cancel,
      ],
    },
    confirmReportUser: {
      title: t('media.actions.reported'),
      subtitle: t('media.actions.report_user_info_confirm'),
      choices: [block, done],
    },
  }
  return { choices: [block, report], panels }
}
