import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { CurrentUser } from '../core/api'
import { connect } from '../state/connect'
import { UserBadge } from '../users/UserBadge'

type Props = {
  attrs: Readonly<Partial<CurrentUser['attributes']>>
  focused: boolean
  style?: StyleProp<ViewStyle>
  /** The plain icon. */
  children: ReactNode
}

/** The icon of the profile in the tab bar: the user's own picture, if there is one. */
export function ProfileIcon({ attrs, focused, style, children }: Props) {
  const picture = attrs.avatar?.small
  // Gravatar has a generated picture for everyone, which doesn't count as their own.
  if (!picture || picture.includes('gravatar')) return children
  return <UserBadge id="me" user={attrs} viewMode="nav" outline={focused} style={style} />
}

export default connect((state) => ({ attrs: state.me.attributes }))(ProfileIcon)
