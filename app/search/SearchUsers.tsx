import type { ComponentProps } from 'react'
import { useTranslation } from '../core/texts/translation'
import { Prerendered } from '../ui/tabs/Prerendered'
import { useWindow } from '../ui/theme/useWindow'
import { getUserCards } from '../users/UserCard'
import { UserList } from '../users/UserList'
import { connectResults } from './connectResults'
import SearchEmpty from './SearchEmpty'
import SearchFoot from './SearchFoot'

type Props = Omit<ComponentProps<typeof UserList>, 'empty' | 'footer'> & { round: string }

/** The people that a search has found. */
export function UsersSearch({ round, ...list }: Props) {
  const t = useTranslation()
  const { width } = useWindow()
  const { large } = useWindow(getUserCards)
  return (
    // With other results, the list remounts at its top.
    <Prerendered key={round}>
      <UserList
        {...list}
        size="large"
        singleColumn={width < 2 * large}
        reason={t('streams.search.sorry_error')}
        empty={<SearchEmpty vertical="users" />}
        footer={<SearchFoot vertical="users" />}
      />
    </Prerendered>
  )
}

export const SearchUsers = connectResults('users')(UsersSearch)
