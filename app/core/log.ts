import type { Action } from './actions'
import type { Stream } from './stream'

/** Which records an action is about. Its other contents stay out of every log: some carry passwords. */
function idsOf(action: Action) {
  const meta = 'meta' in action ? action.meta : undefined
  return [action, meta ?? {}].flatMap((fields) => {
    if ('ids' in fields) return fields.ids ?? []
    return 'id' in fields ? (fields.id ?? []) : []
  })
}

/** Logs every action to the console in development builds. */
const logStream: Stream = (actionStream) => {
  if (process.env.NODE_ENV !== 'development') return
  actionStream.subscribe((action) => {
    const time = new Date().toISOString().slice(11, 23)
    console.debug(time, action.type, ...idsOf(action))
  })
}

export default logStream
