import type * as phone from './vector'

/** Browsers have these as elements, with the same properties. */
const element = <Shape>(name: string) => name as unknown as Shape

export const Circle = element<typeof phone.Circle>('circle')
export const Defs = element<typeof phone.Defs>('defs')
export const G = element<typeof phone.G>('g')
export const Line = element<typeof phone.Line>('line')
export const LinearGradient = element<typeof phone.LinearGradient>('linearGradient')
export const Path = element<typeof phone.Path>('path')
export const Polyline = element<typeof phone.Polyline>('polyline')
export const RadialGradient = element<typeof phone.RadialGradient>('radialGradient')
export const Rect = element<typeof phone.Rect>('rect')
export const Stop = element<typeof phone.Stop>('stop')
export const Svg = element<typeof phone.Svg>('svg')
export const Text = element<typeof phone.Text>('text')
