/**
 * Milliseconds between a picture's failures and its retries: a bad line loses single pictures while the device counts as
 * online. One that is gone for good is then left alone.
 */
export const retryDelays = [2000, 4000, 8000, 16_000, 32_000] as const
