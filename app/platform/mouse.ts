/** Whether there is a mouse, for which things stand on screen that fingers do without. */
export const hasMouse = () => false
