import type * as phone from './scrollBar'

function measure() {
  const page = globalThis.document?.documentElement
  if (!page) return 0
  const list = document.createElement('div')
  list.style.overflow = 'scroll'
  page.append(list)
  const width = list.offsetWidth - list.clientWidth
  list.remove()
  return width
}

export const scrollBarWidth: typeof phone.scrollBarWidth = measure()
