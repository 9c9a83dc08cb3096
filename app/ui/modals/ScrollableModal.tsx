import { type ReactNode, useContext, useEffect, useMemo, useRef, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import type { PanGesture } from 'react-native-gesture-handler'
import { type Scrollable, type Scroller, toScroller } from '../scrolling/scroller'
import { makeSharedNumber } from '../scrolling/sharedNumber'
import { type ModalProps, ModalView } from './ModalView'
import { SheetGesture } from './sheetGesture'

type Place = { y?: number; animated?: boolean }

export type ScrollableContent = {
  /** For the scroll view or list of the content, like the next two. */
  setScrollRef: (scroller: Scrollable | null) => void
  onContentSizeChange: (width: number, height: number) => void
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
  /** The gesture that drags the sheet, for gestures of the content that must get along with it. */
  gestureRef?: PanGesture
}

type Props = Omit<ModalProps, 'scroll' | 'isExpandable'> & {
  render?: (content: ScrollableContent) => ReactNode
}

/** How long a list that has grown may take to settle. */
const SETTLING = 50

/** A sheet that can be drawn up to full height, and whose content scrolls and may grow. */
export function ScrollableModal({ render, children, ...modal }: Props) {
  const { scroll, content } = useScroll()
  return (
    <ModalView {...modal} isExpandable scroll={scroll}>
      {typeof render === 'function' ? <Content {...content} render={render} /> : children}
    </ModalView>
  )
}

type ContentProps = ScrollableContent & { render: (content: ScrollableContent) => ReactNode }

const Content = ({ render, ...content }: ContentProps) =>
  render({ ...content, gestureRef: useContext(SheetGesture) })

/** Follows the scrolling of the content, and puts it back where it was if it jumps while it grows. */
export function useScroll() {
  const [offset] = useState(() => makeSharedNumber(0))
  const scroller = useRef<Scroller>(null)
  const height = useRef(0)
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(settling.current), [])

  return useMemo(() => {
    const scrollTo = ({ y = 0, animated = true }: Place) =>
      scroller.current?.scrollTo({ y, animated })

    const hold = () => {
      clearTimeout(settling.current)
      settling.current = setTimeout(() => {
        scrollTo({ y: offset.get(), animated: false })
        settling.current = setTimeout(release, SETTLING)
      }, SETTLING)
    }
    const release = () => {
      clearTimeout(settling.current)
      settling.current = undefined
    }

    const content: ScrollableContent = {
      setScrollRef: (next) => {
        scroller.current = next && toScroller(next)
        if (next) return
        release()
        offset.set(0)
        height.current = 0
      },
      onContentSizeChange: (_width, next) => {
        const hasGrown = height.current > 0 && next > height.current
        height.current = next
        if (hasGrown && offset.get() > 0) hold()
      },
      onScroll: ({ nativeEvent: { contentOffset } }) => {
        // Only a move upwards can be the jump. A move downwards is the person's own scrolling.
        if (settling.current && contentOffset.y < offset.get()) return
        release()
        offset.set(contentOffset.y)
      },
    }
    return { scroll: { offset, scrollTo }, content }
  }, [offset])
}
