const SHORT = /^#?([\da-f])([\da-f])([\da-f])$/i
const LONG = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i

/** The parts of a colour of three or six digits; null for any other text. */
export function hexToRGB(hex: string) {
  const [, r, g, b] = LONG.exec(hex.replace(SHORT, '$1$1$2$2$3$3')) ?? []
  if (!r || !g || !b) return null
  return { r: Number.parseInt(r, 16), g: Number.parseInt(g, 16), b: Number.parseInt(b, 16) }
}

/** The colour at an opacity; texts that aren't hex colours stay as they are. */
export function hexToAlpha(hex: string, alpha: number) {
  const rgb = hexToRGB(hex)
  return rgb ? `rgba(${rgb.r}, ${rgb.g}, ${rgb.b}, ${alpha})` : hex
}

export const RGBtoHex = (r: number, g: number, b: number) =>
  `#${((r << 16) | (g << 8) | b).toString(16).padStart(6, '0')}`
