import { type ComponentProps, useLayoutEffect, useRef } from 'react'
import { StyleSheet, Text, View, type ViewStyle } from 'react-native'
import type * as phone from './FittedText'

/** Browsers have no `adjustsFontSizeToFit`, so the line is scaled down here. */
export function FittedText({ style, ...props }: ComponentProps<typeof phone.FittedText>) {
  const text = useRef<Text>(null)
  useLayoutEffect(() => {
    const line: unknown = text.current
    if (!(line instanceof HTMLElement) || !line.parentElement) return
    const box = line.parentElement
    // The observer also fires when the typeface has loaded, which changes the width of the line.
    const watcher = new ResizeObserver(() => {
      const share = Math.min(1, box.clientWidth / line.offsetWidth)
      line.style.transform = `scale(${share})`
    })
    watcher.observe(box)
    watcher.observe(line)
    return () => watcher.disconnect()
  }, [])
  return (
    <View style={styles.box}>
      <Text {...props} ref={text} style={[style, styles.line]} />
    </View>
  )
}

const line: ViewStyle & { whiteSpace: string } = { whiteSpace: 'pre' }

const styles = StyleSheet.create({
  box: { width: '100%', alignItems: 'center' },
  line,
})
