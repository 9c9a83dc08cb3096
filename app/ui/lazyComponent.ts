import {
  type ComponentType,
  createContext,
  createElement,
  type ReactNode,
  useContext,
  useEffect,
  useState,
} from 'react'

/** The placeholder of lazy components that are made without one. */
export const WaitingContext = createContext<ReactNode>(null)

type Module = Readonly<Record<string, ComponentType>>

/**
 * Like `React.lazy`, but draws at once if the code is already loaded. If it can't be fetched, the error boundary around
 * the component gets the error, and the next mount fetches it again. `waiting` is shown while the code loads; without it,
 * the placeholder of the `WaitingContext` is.
 */
export function lazyComponent<M, Name extends keyof M>(
  load: () => Promise<M>,
  name: Name,
  waiting?: ReactNode,
): M[Name]
export function lazyComponent(
  load: () => Promise<Module> | Module,
  name: string,
  waiting?: ReactNode,
): unknown {
  const source: Source = {
    fetch: () => {
      const keep = (module: Module) => {
        source.component = module[name]
      }
      const coming = load()
      return coming instanceof Promise ? coming.then(keep) : keep(coming)
    },
  }
  return (props: object) => createElement(Lazy, { source, props, waiting })
}

type Source = {
  component?: ComponentType
  /** Gives a promise only if there is something to wait for. */
  fetch: () => Promise<void> | void
}

type Props = { source: Source; props: object; waiting: ReactNode }

function Lazy({ source, props, waiting }: Props) {
  const [coming] = useState(() => (source.component ? undefined : source.fetch()))
  const [failure, setFailure] = useState<{ reason: unknown }>()
  const [, setIsHere] = useState(false)
  const placeholder = useContext(WaitingContext)
  useEffect(() => {
    coming?.then(
      () => setIsHere(true),
      (reason) => setFailure({ reason }),
    )
  }, [coming])
  if (failure) throw failure.reason
  if (source.component) return createElement(source.component, props)
  return waiting === undefined ? placeholder : waiting
}
