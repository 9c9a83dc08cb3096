import type * as phone from './links'

/** The page's own address is not treated as a link: `bindBack` opens it. */
export const getLaunchingLink: typeof phone.getLaunchingLink = async () => null

/** A page is loaded anew for each link from outside. */
export const onLink: typeof phone.onLink = () => () => {}
