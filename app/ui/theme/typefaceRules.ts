/** The typeface as rules for a picture of the page, with the letters in them. Phones draw theirs without. */
export const getTypefaceRules = async () => ''
