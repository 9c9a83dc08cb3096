import type * as phone from './links'

/** The page's own address is no link: it opens by the browser's history. */
export const getLaunchingLink: typeof phone.getLaunchingLink = async () => null

/** A page is loaded anew for each link from outside. */
export const onLink: typeof phone.onLink = () => () => {}
