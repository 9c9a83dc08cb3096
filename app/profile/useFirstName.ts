import { useSelector } from 'react-redux'
import type { Id } from '../core/api'
import { useTranslation } from '../core/texts/translation'
import type { AppState } from '../state'
import { getUserById } from '../state/users/users'

/** The name by which texts call the member `id`. */
export function useFirstName(id: Id) {
  const t = useTranslation()
  const name = useSelector((state: AppState) => getUserById(state, id)?.first_name)
  return name || t('common.user_name_default')
}
