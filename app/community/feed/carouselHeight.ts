type Sized = { readonly width: number; readonly height: number }

/** Height over width. The size of a medium may be missing. */
const getRatio = ({ width, height }: Sized) => (width > 0 && height > 0 ? height / width : 1)

/** How high the pages of a carousel are, for a width of 1. `fullSize` shows the tallest medium over the whole width. */
export function getCarouselHeight(media: readonly Sized[], fullSize: boolean) {
  const [first, ...others] = media
  if (!first) return 0
  if (fullSize) {
    const tallest = others.reduce((held, next) => (next.height > held.height ? next : held), first)
    return getRatio(tallest)
  }
  const isEven = others.every(({ height }) => height === first.height)
  return isEven ? Math.max(...media.map((medium) => Math.min(getRatio(medium), 1))) : 1
}
