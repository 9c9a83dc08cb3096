import type * as phone from './useAnnouncement'

export const useAnnouncement: typeof phone.useAnnouncement = () => {}
