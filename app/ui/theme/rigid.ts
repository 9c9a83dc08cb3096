/** Neither grows nor shrinks. A browser would read `flex: 0` as "without a size of its own". */
export const rigid = { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' } as const
