/*
 * Serves the exported app, builds reference pages from the photographs in its feed, and prints a
 * Markdown table that sets the two side by side. One server and one browser are shared by the
 * groups, which run one after another. The reference pages must be built before the first group,
 * because the measures load them from the same server.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { brotliCompressSync } from 'node:zlib'
import { build } from 'esbuild'
import type { Feed, Medium } from '../app/core/api'
import { serve } from '../backend/main'
import { actions } from './actions'
import { openBrowser } from './browser'
import { getLines, type Measure, type Setup } from './figures'
import { firstScreen } from './firstScreen'
import { firstTap } from './firstTap'
import { furtherScreens } from './furtherScreens'
import { motion } from './motion'
import { opening } from './opening'
import type { Photo } from './reference/photos'
import { scrolling } from './scrolling'
import { typing } from './typing'

/**
 * The keys are also the names that the ONLY variable accepts.
 */
const groups: Readonly<Record<string, (setup: Setup) => readonly Measure[]>> = {
  firstScreen,
  firstTap,
  furtherScreens,
  scrolling,
  motion,
  typing,
  opening,
  actions,
}

/** The exported app. The reference pages lie beside it. */
const [, , folder = 'dist/bench'] = process.argv
const references = `${folder}/reference`
const only = process.env['ONLY']

async function main() {
  // Port 0 lets the system pick a free port, which is why the origin is read from the server
  // afterwards.
  const server = await serve(folder, 0, { benchmark: true })
  const origin = `http://localhost:${(server.address() as AddressInfo).port}`
  const browser = await openBrowser()
  try {
    await makeReferences(await getPhotos(origin))
    console.log('\n| | Ombrix | reference | ratio | target |\n| --- | --- | --- | --- | --- |')
    for (const [name, getMeasures] of Object.entries(groups)) {
      if (only && name !== only) continue
      for (const measure of getMeasures({ browser, origin, references }))
        console.log((await getLines(measure)).join('\n'))
    }
  } finally {
    // Runs after a failure, too. Connections that stay open would keep the server, and so the
    // process, from ending.
    await browser.close()
    server.closeAllConnections()
    server.close()
  }
}

/**
 * Writes the photographs twice: as JSON that a page fetches, and as the literal that replaces
 * FIRST_PHOTO in the bundle. The ESM format is needed since the photos module awaits at its top
 * level.
 */
async function makeReferences(photos: readonly Photo[]) {
  mkdirSync(references, { recursive: true })
  writeFileSync(`${references}/photos.json`, JSON.stringify(photos))
  const names = ['field', 'grid', 'like', 'viewer']
  await build({
    entryPoints: names.map((name) => `bench/reference/${name}.tsx`),
    outdir: references,
    bundle: true,
    minify: true,
    format: 'esm',
    jsx: 'automatic',
    alias: { 'react-native': 'react-native-web' },
    define: {
      'process.env.NODE_ENV': '"production"',
      FIRST_PHOTO: JSON.stringify(photos[0]),
    },
    logLevel: 'error',
  })
  for (const name of names) {
    const script = `${references}/${name}.js`
    // Compressed like the app's own scripts, for a fair comparison.
    writeFileSync(`${script}.br`, brotliCompressSync(readFileSync(script)))
    writeFileSync(
      `${references}/${name}.html`,
      `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1" />
<style>body { margin: 0 } img { display: block }</style>
<div id="root"></div>
<script type="module" src="${name}.js"></script>
`,
    )
  }
}

/** All photographs that Home can show. */
async function getPhotos(origin: string): Promise<Photo[]> {
  // Follows the cursor from page to page. The first request has no query, later ones pass the last
  // cursor as the seed, and an answer without pagination ends the loop.
  const media: Medium[] = []
  for (let query = '', hasMore = true; hasMore; ) {
    const answer = await fetch(`${origin}/api/v2/feed${query}`)
    const { data, pagination }: Feed<Medium> = await answer.json()
    media.push(...data)
    query = `?seed=${encodeURIComponent(pagination?.cursor ?? '')}`
    hasMore = pagination?.more_data ?? false
  }
  return media.map(({ attributes: { width, height, image, video } }) => {
    // The query is cut off, so "a.jpg?w=600" becomes "a.jpg" and the reference pages can append a
    // size of their own.
    const [src = ''] = (image?.medium ?? video?.thumbnail.medium ?? '').split('?')
    return { src, width, height }
  })
}

void main()
