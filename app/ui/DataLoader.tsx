import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'

type Hooks<Props> = {
  /** Asks for what the children show. */
  onMount?: () => void
  /** May ask again, when the props have changed. */
  onUpdate?: (previous: Props, current: Props) => void
}

/** Draws its children, and lets a connector load their data. */
export function DataLoader<Own extends { children?: ReactNode }>(props: Own & Hooks<Own>) {
  const previous = useRef<Own>(null)
  const report = useEffectEvent(() => {
    if (previous.current) props.onUpdate?.(previous.current, props)
    else props.onMount?.()
    previous.current = props
  })
  useEffect(() => report())
  return props.children
}
