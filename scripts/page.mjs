import { readdirSync, readFileSync } from 'node:fs'
import { build } from 'vite'
import { parse } from 'yaml'

const PAGE = 'app/shell/start/page.ts'
const ENTRY = /<script type="module" crossorigin src="(\/assets\/[^"]+)"><\/script>/
const CONFIG = '/remote-config'

/** Like `replace`, but throws if nothing matches. */
function swap(html, pattern, next) {
  if (html.search(pattern) < 0) throw new Error(`The page has nothing that matches ${pattern}`)
  return html.replace(pattern, next)
}

/** The texts that the page shows if the app's script doesn't load, in each language. */
function readTexts() {
  const languages = readdirSync('locales').filter((name) => /^.._..$/.test(name))
  const texts = languages.map((language) => {
    const table = parse(readFileSync(`locales/${language}/strings.yml`, 'utf8')).translation
    return [language.replace('_', '-'), [table.common.load_failed, table.navigation.try_again]]
  })
  return JSON.stringify(Object.fromEntries(texts))
}

/**
 * Inlines a module into the page. The page only preloads the app's own script: that module starts it. Without a
 * `configUrl`, the page's own host has the configuration.
 */
export const page = ({ resolve, command, configUrl = '' }) => ({
  name: 'page',
  // The page is built only once, so the server must restart after a change.
  configureServer(server) {
    server.watcher.add(PAGE).on('change', (file) => file.endsWith(PAGE) && server.restart())
  },
  transformIndexHtml: {
    order: 'post',
    async handler(html) {
      const { output } = await build({
        configFile: false,
        logLevel: 'warn',
        publicDir: false,
        resolve,
        define: { failureTexts: readTexts(), configUrl: JSON.stringify(configUrl) },
        build: {
          write: false,
          rolldownOptions: { input: PAGE, output: { format: 'iife' } },
        },
      })
      // In development, Vite's client must run first. It is a module, and modules run in their order.
      const attrs = command === 'serve' ? { type: 'module' } : {}
      return {
        html: swap(
          swap(html, ENTRY, '<link id="app" rel="modulepreload" crossorigin href="$1" />'),
          CONFIG,
          () => configUrl || CONFIG,
        ),
        tags: [{ tag: 'script', attrs, children: output[0].code, injectTo: 'body' }],
      }
    },
  },
  // Without this file, hosts would answer search engines with the app's page.
  generateBundle() {
    this.emitFile({ type: 'asset', fileName: 'robots.txt', source: 'User-agent: *\nAllow: /\n' })
  },
})
