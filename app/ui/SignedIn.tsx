import type { ReactNode } from 'react'
import { useSelector } from 'react-redux'
import { isSignedIn } from '../state/users/auth'

type Props = { children?: ReactNode | ((isSignedIn: boolean) => ReactNode) }

/** A function child is called with whether the person is signed in. Other children are always drawn. */
export function SignedIn({ children }: Props) {
  const answer = useSelector(isSignedIn)
  return typeof children === 'function' ? children(answer) : children
}

/** Draws its children for people who aren't signed in. */
export function NotSignedIn({ children }: Props) {
  if (useSelector(isSignedIn)) return null
  return typeof children === 'function' ? children(false) : children
}
