/*
 * Detects a mouse by media query.
 */
import type * as phone from './mouse'

/**
 * Only the primary pointer counts, asked anew on each call.
 */
export const hasMouse: typeof phone.hasMouse = () => matchMedia('(hover: hover)').matches
