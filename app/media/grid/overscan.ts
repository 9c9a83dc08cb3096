/** How much virtualised lists draw before and after what shows, in heights of the window. */
export const BEFORE = 1
export const AFTER = 2
/** How far they scroll before they check again what is near: less than a block, so that blocks come one by one. */
export const STEP = 1 / 4
