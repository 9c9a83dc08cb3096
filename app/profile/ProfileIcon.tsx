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

/** In the tab bar: one's own picture, for those who have one. */
export function ProfileIcon({ attrs, focused, style, children }: Props) {
  const picture = attrs.avatar?.small
  // Gravatar draws something for everyone.
  if (!picture || picture.includes('gravatar')) return children
  return <UserBadge id="me" user={attrs} viewMode="nav" outline={focused} style={style} />
}

export default connect((state) => ({ attrs: state.me.attributes }))(ProfileIcon)
