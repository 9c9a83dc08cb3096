import { readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, gzip } from 'node:zlib'

const ways = { br: promisify(brotliCompress), gz: promisify(gzip) }

/** Precompresses a build, with a Brotli and a gzip copy beside each file: done once, it can take its time. */
export const compressed = {
  name: 'compressed copies',
  apply: 'build',
  writeBundle: ({ dir }, bundle) =>
    Promise.all(
      Object.keys(bundle)
        .filter((name) => /\.(html|js|ttf)$/.test(name))
        .flatMap((name) =>
          Object.entries(ways).map(async ([type, compress]) => {
            const file = join(dir, name)
            await writeFile(`${file}.${type}`, await compress(await readFile(file)))
          }),
        ),
    ),
}
