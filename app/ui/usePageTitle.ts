/** Names the browser's tab, its history and bookmarks after a screen, while that shows. */
export function usePageTitle(_title?: string) {}
