/** For boxes that hold their content in the middle, both ways. */
export const centered = { justifyContent: 'center', alignItems: 'center' } as const
