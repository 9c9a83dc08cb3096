import { clamp } from 'es-toolkit'
import { useEffect, useState } from 'react'
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../../core/colors'
import { TransitionView } from '../../../ui/TransitionView'
import { font } from '../../../ui/theme/typography'
import { units } from '../../../ui/theme/units'
import { Line, Svg } from '../../../ui/vector'
import { type Chart, HEIGHT, type Point } from './chart'
import { getStepProps } from './steps'

const FADE_IN = 250
/** The tooltip stays for a moment, so that it can be read. */
const FADE_OUT = { tooltip: { delay: 750, duration: 750 }, highlight: { duration: 750 } }

type Props = {
  chart: Chart
  color: string
  /** What the graph shows. */
  label: string
  /** The text of the tooltip for one day or month. */
  describe: (point: Point) => string
}

/** A dot on the newest point, or on the one that was touched last, whose tooltip shows for a moment. */
export function Marker({ chart, color, label, describe }: Props) {
  const { points, width } = chart
  const last = points.length - 1
  const [chosen, setChosen] = useState({ points, index: last })
  const [flash, setFlash] = useState<object>()
  useEffect(() => {
    const timer = flash && setTimeout(() => setFlash(undefined), FADE_IN)
    return () => clearTimeout(timer)
  }, [flash])

  const index = chosen.points === points ? chosen.index : last
  const point = points[index]
  if (!point) return null

  const choose = (next: number) => {
    setChosen({ points, index: clamp(next, 0, last) })
    setFlash({})
  }
  /** Reads where a touch begins, but doesn't become its responder, so that the page can still scroll. */
  const handleTouch = ({ nativeEvent }: GestureResponderEvent) => {
    choose(chart.find(nativeEvent.locationX))
    return false
  }
  const { x, y } = chart.place(point)
  const text = describe(point)
  const glide = (fadeOut: { duration: number }) => ({
    to: { opacity: flash ? 1 : 0 },
    ...(flash ? { duration: FADE_IN } : fadeOut),
  })
  return (
    <View style={StyleSheet.absoluteFill}>
      <TransitionView {...glide(FADE_OUT.highlight)} style={[styles.highlight, { left: x }]}>
        <Svg width={1} height={HEIGHT}>
          <Line y1={10} y2={260} stroke={color} strokeWidth={2} strokeDasharray="10 5" />
        </Svg>
      </TransitionView>
      <View style={[styles.dot, { left: x - 8, top: y - 8, backgroundColor: color }]} />
      <TransitionView
        {...glide(FADE_OUT.tooltip)}
        style={[
          styles.tooltip,
          { borderColor: color },
          x < width / 2 ? { left: x } : { right: width - x },
        ]}
      >
        <Text aria-hidden style={styles.text}>
          {text}
        </Text>
      </TransitionView>
      <View
        accessible
        aria-label={label}
        aria-valuemin={0}
        aria-valuemax={last}
        aria-valuenow={index}
        aria-valuetext={text}
        {...getStepProps((by) => choose(index + by))}
        onStartShouldSetResponder={handleTouch}
        style={StyleSheet.absoluteFill}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  highlight: { position: 'absolute', top: 0 },
  dot: {
    position: 'absolute',
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 2,
    borderColor: colors.white,
  },
  tooltip: {
    position: 'absolute',
    top: 0,
    padding: 1.5 * units.spacing,
    borderWidth: 2,
    borderRadius: units.borderRadius,
    backgroundColor: colors.white,
  },
  text: { ...font.bodyS, color: colors.black },
})
