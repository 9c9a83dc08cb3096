import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import scenes from '../data/scenes.json'
import type { Place } from './world'

export const SAMPLES = join(__dirname, '../samples')

/** A photograph, clip or profile picture that ships with the service, as its credits describe it. */
export type Sample = {
  /** Its file's name without folder and ending. A photograph and a clip of the same thing share it. */
  name: string
  kind: 'photo' | 'video' | 'avatar'
  width: number
  height: number
  /** Seconds; clips only. */
  duration?: number
  fps?: number
  /** Sizes of a clip's smaller copies, by the ending of their names. */
  copies: Readonly<Record<string, readonly number[]>>
  tags: readonly string[]
  color: readonly [number, number, number]
  titles: readonly string[]
  /** Animals, plants, water and landscapes. */
  nature: boolean
  place?: Place
  /** The centre of the subject, as shares of the width and height: crops keep it inside. */
  focus: Focus
}
export type Focus = readonly [number, number]
export const CENTRE: Focus = [0.5, 0.5]

type Credit = Pick<Sample, 'kind' | 'width' | 'height' | 'duration' | 'fps'> & {
  file: string
  title: string
  tags: readonly string[]
  color: string
  copies?: Sample['copies']
}
type Scene = { titles: readonly string[]; nature?: boolean; place?: Place; focus?: number[] }

const table: Readonly<Record<string, Scene>> = scenes
const credits: readonly Credit[] = JSON.parse(readFileSync(join(SAMPLES, 'credits.json'), 'utf8'))

const nameOf = (file: string) => file.replace(/^.*\/|\.\w+$/g, '')

const samples = credits.map((credit): Sample => {
  const { file, kind, width, height, duration, fps, title, tags, color } = credit
  const scene = table[nameOf(file)]
  return {
    name: nameOf(file),
    kind,
    width,
    height,
    duration,
    fps,
    copies: credit.copies ?? {},
    tags: tags.filter((tag) => tag !== 'nature'),
    color: readColor(color),
    titles: [title, ...(scene?.titles ?? [])],
    nature: scene?.nature ?? false,
    place: scene?.place,
    focus: [scene?.focus?.[0] ?? 0.5, scene?.focus?.[1] ?? 0.5],
  }
})

function readColor(hex: string): [number, number, number] {
  const value = Number.parseInt(hex.slice(1), 16)
  return [value >> 16, (value >> 8) & 255, value & 255]
}

export const samplesOf = (kind: Sample['kind']) => samples.filter((sample) => sample.kind === kind)
export const findSample = (kind: Sample['kind'], name: string) =>
  samples.find((sample) => sample.kind === kind && sample.name === name)
