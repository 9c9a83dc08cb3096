import type { Id } from '../core/api'
import { useTranslation } from '../core/texts/translation'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import { getUserById } from '../state/users/users'
import { type Panel, PanelSheet, usePanels } from '../ui/modals/PanelSheet'
import { getFullName } from './getFullName'
import { useMemberPanels } from './useMemberPanels'

type Props = {
  id: Id
  userName: string
  onClose: () => void
  /** Leaves the member's profile, after they were blocked or reported. */
  onLeave: () => void
}

type Name = 'main' | keyof ReturnType<typeof useMemberPanels>['panels']

/** What one can do about another member. */
export function UserActionSheet({ id, userName, onClose, onLeave }: Props) {
  const t = useTranslation()
  const sheet = usePanels<Name>('main')
  const handleDone = () => {
    onClose()
    onLeave()
  }
  const member = useMemberPanels({ id, name: userName, sheet, onDone: handleDone })
  const panels: Readonly<Record<Name, Panel>> = {
    ...member.panels,
    main: {
      title: t('user_actions.title'),
      choices: [...member.choices, { label: t('common.cancel'), variant: 'black' }],
    },
  }
  return (
    <PanelSheet
      name={sheet.active}
      panel={panels[sheet.active]}
      isWorking={sheet.isWorking}
      onClose={onClose}
    />
  )
}

export default connect((state: AppState, { id }: { id: Id }) => ({
  userName: getFullName(getUserById(state, id)),
}))(UserActionSheet)
