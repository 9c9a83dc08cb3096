/**
 * A debounce for the end of scrolling, which browsers don't report: calls `onRest` when `stir` wasn't called for
 * `delay` milliseconds. A usual debounce sets a new timer in every frame, and that is most of what a frame costs.
 */
export function watchRest(onRest: () => void, delay: number) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let last = 0

  function look() {
    const left = last + delay - performance.now()
    timer = left > 0 ? setTimeout(look, left) : undefined
    if (left <= 0) onRest()
  }

  return {
    stir() {
      last = performance.now()
      timer ??= setTimeout(look, delay)
    },
    stop() {
      clearTimeout(timer)
      timer = undefined
    },
  }
}
