/** Tells the browser what language the page is in: it may read the page aloud, or offer to translate it. */
export function setPageLanguage(code: string) {
  // Phones have no page, and neither has the plain node of tests.
  const { document }: Partial<typeof globalThis> = globalThis
  if (document) document.documentElement.lang = code
}
