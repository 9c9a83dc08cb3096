/** Whether an element of a page can be scrolled up and down. */
export const canScroll = (element: Element) =>
  element.scrollHeight > element.clientHeight &&
  /auto|scroll/.test(getComputedStyle(element).overflowY)
