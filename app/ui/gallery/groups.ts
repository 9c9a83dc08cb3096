import type { Group } from './group'
import { sheets } from './sheets'

/** In the order of the page. */
export const groups: readonly Group[] = [sheets]
