const DURATION = 250

/**
 * The exit animation of a sheet that its owner has unmounted while it was open: its elements return to the page until
 * the animation ends. For browsers only. Call it while the sheet is still in the page.
 */
export function animateExit(dialog: HTMLElement) {
  const screen = dialog.popover ? document.body : dialog.parentElement
  const backdrop = dialog.firstElementChild
  // The last child is the container of the sheet.
  const sheet = dialog.lastElementChild?.firstElementChild
  if (!sheet || sheet.getBoundingClientRect().top >= window.innerHeight) return
  if (matchMedia('(prefers-reduced-motion)').matches) return

  const scrolled = [...sheet.querySelectorAll('*')].flatMap((element) =>
    element.scrollTop ? { element, top: element.scrollTop } : [],
  )
  queueMicrotask(() => {
    if (dialog.isConnected || !screen?.isConnected) return
    dialog.inert = true
    // Who looks by role, as our journeys do, goes by this sign alone, and would still find the buttons.
    dialog.ariaHidden = 'true'
    screen.append(dialog)
    for (const { element, top } of scrolled) element.scrollTop = top

    const options = { duration: DURATION, easing: 'ease-in' } as const
    backdrop?.animate({ opacity: 0 }, options)
    const slide = sheet.animate({ transform: `translateY(${window.innerHeight}px)` }, options)
    const remove = () => dialog.remove()
    slide.finished.then(remove, remove)
  })
}
