import type { UserAttributes } from '../../core/api'

/** What a story calls the one it is about. Not everybody tells a first name. */
export const nameOf = ({
  first_name,
  username,
}: Partial<Pick<UserAttributes, 'first_name' | 'username'>>) => first_name || username || ''
