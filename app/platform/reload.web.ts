import type * as phone from './reload'

/** While its host doesn't answer, the browser's own error would take the place of the app. */
export const reloadPage: typeof phone.reloadPage = async () => {
  const page = await fetch('/', { method: 'HEAD', cache: 'no-store' }).catch(() => undefined)
  if (page?.ok) location.reload()
}
