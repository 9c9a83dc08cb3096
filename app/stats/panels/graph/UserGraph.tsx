import { memo, useMemo, useState } from 'react'
import { useWindowDimensions, View } from 'react-native'
import type { Figure, Span } from '../../../core/api'
import { shortenLargeNumber } from '../../../core/texts/numbers'
import { useTranslation } from '../../../core/texts/translation'
import { G, Line, Polyline, Svg, Text } from '../../../ui/vector'
import { getHighlightColor } from '../figureColors'
import { type Chart, createChart, type Figures, HEIGHT, type Point, readPoints } from './chart'
import { Marker } from './Marker'

/** The height below the plot, for two lines of dates. */
const DATES = 34

type Props = {
  span: Span
  /** The figure that the graph shows. */
  stats?: Figure
  /** Missing until it has loaded. */
  series?: Figures
}

/** A graph of one figure, by day or by month. A touch shows the value of its day. */
export function UserGraph({ span, stats = 'views', series }: Props) {
  const t = useTranslation()
  // The width is measured after the first render. Until then, it is estimated with the cards' usual margins.
  const [width, setWidth] = useState(useWindowDimensions().width - 68)
  const points = useMemo(() => readPoints(series ?? []), [series])
  const chart = useMemo(() => createChart(points, width), [points, width])
  if (!series) return null

  const name = t(`common.${stats}`)
  const isAllTime = span === 'all_time'
  const describe = ({ date, value }: Point) => {
    const when = t(isAllTime ? 'common.date_month_year' : 'common.date_month_day_year', { date })
    return `${when}\n${name}: ${shortenLargeNumber(value)}`
  }
  const color = getHighlightColor(stats)
  return (
    <View
      style={{ height: HEIGHT + DATES }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Drawing chart={chart} color={color} isAllTime={isAllTime} />
      <Marker
        chart={chart}
        color={color}
        label={`${name}, ${t(isAllTime ? 'stats.overview.all_time' : 'stats.overview.last_30')}`}
        describe={describe}
      />
    </View>
  )
}

const type = { fontSize: 12, fontFamily: 'Arial', fill: '#717171' }

const Drawing = memo(function Drawing({
  chart,
  color,
  isAllTime,
}: {
  chart: Chart
  color: string
  isAllTime: boolean
}) {
  const t = useTranslation()
  const toLabel = (date: Date, place: number) => {
    if (!isAllTime) return t('common.date_month', { date })
    return place === 0 ? date.getFullYear() : t('common.date_month_short_year', { date })
  }
  return (
    <Svg aria-hidden width={chart.width} height={HEIGHT + DATES}>
      {chart.ticks.map(({ value, y }) => (
        <G key={value}>
          <Line x1={chart.left} x2={chart.right} y1={y} y2={y} stroke="#ddd" />
          <Text {...type} x={chart.left - 8} y={y + 4} textAnchor="end">
            {shortenLargeNumber(value)}
          </Text>
        </G>
      ))}
      <Polyline points={chart.line} fill="none" stroke={color} strokeWidth={2} />
      {chart.dates.map(({ date, x }, place) => (
        <G key={x}>
          <Text {...type} x={x} y={HEIGHT + 5} textAnchor="middle">
            {toLabel(date, place)}
          </Text>
          {!isAllTime && (
            <Text {...type} x={x} y={HEIGHT + 20} textAnchor="middle">
              {String(date.getDate()).padStart(2, '0')}
            </Text>
          )}
        </G>
      ))}
    </Svg>
  )
})
