import type * as phone from './reload'

/** Reloads only if the host answers: otherwise the browser's error page would replace the app. */
export const reloadPage: typeof phone.reloadPage = async () => {
  const page = await fetch('/', { method: 'HEAD', cache: 'no-store' }).catch(() => undefined)
  if (page?.ok) location.reload()
}
