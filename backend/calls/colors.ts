/** The name that a person would give to a colour, as the search filter knows them. */
export function nameColor([red, green, blue]: readonly [number, number, number]) {
  const most = Math.max(red, green, blue)
  const least = Math.min(red, green, blue)
  const light = (most + least) / 510
  const strength = most - least

  if (light < 0.13) return 'black'
  if (light > 0.82) return 'white'
  if (strength < 26) return 'gray'

  const hue = hueOf(red, green, blue, strength, most)
  const dull = light < 0.47 || (light < 0.6 && strength < 70)
  if (hue >= 12 && hue < 50 && dull) return 'brown'
  // Dark yellow is the colour of leaves, and counts as green.
  const seen = hue >= 50 && light < 0.4 ? Math.max(hue, 66) : hue
  return HUES.find(([limit]) => seen < limit)?.[1] ?? 'red'
}

/** The upper limit of each hue on the colour wheel, in degrees. */
const HUES = [
  [15, 'red'],
  [42, 'orange'],
  [66, 'yellow'],
  [165, 'green'],
  [195, 'turquoise'],
  [250, 'blue'],
  [330, 'violet'],
  [345, 'pink'],
] as const

function hueOf(red: number, green: number, blue: number, strength: number, most: number) {
  const sixth =
    most === red
      ? (green - blue) / strength
      : most === green
        ? 2 + (blue - red) / strength
        : 4 + (red - green) / strength
  return (sixth * 60 + 360) % 360
}
