/** react-native-web's lists don't report the start of a drag, so each touch or turn of the wheel counts as one. */
export const tellHold = (onScrollBeginDrag?: () => void) =>
  onScrollBeginDrag && { onTouchStart: onScrollBeginDrag, onWheel: onScrollBeginDrag }
