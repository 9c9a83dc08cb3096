/** Whether there is a mouse. Some buttons show only for it, since fingers can do without them. */
export const hasMouse = () => false
