/**
 * For a press that opens a screen: in a browser that shows at once, and the second tap of a double tap would press what
 * lies at that place now. Phones do nothing here.
 */
export function ignoreSecondTap() {}
