/** Milliseconds within which two taps are one double tap. */
export const DOUBLE_TAP = 500
