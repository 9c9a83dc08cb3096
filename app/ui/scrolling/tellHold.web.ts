/** react-native-web's lists don't tell the beginning of a drag: it is when a finger or a wheel comes to them. */
export const tellHold = (onScrollBeginDrag?: () => void) =>
  onScrollBeginDrag && { onTouchStart: onScrollBeginDrag, onWheel: onScrollBeginDrag }
