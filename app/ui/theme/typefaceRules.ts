/** The typeface as `@font-face` rules with the font data, for a picture of the page. Phones need none for theirs. */
export const getTypefaceRules = async () => ''
