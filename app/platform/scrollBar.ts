/** How much room a scroll bar takes beside a list. On phones it lies over the list. */
export const scrollBarWidth: number = 0
