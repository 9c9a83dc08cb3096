import { build } from 'vite'

const PAGE = 'app/shell/start/page.ts'
const ENTRY = /<script type="module" crossorigin src="(\/assets\/[^"]+)"><\/script>/

/** Puts a module into the page itself. The app's own script is only announced there: that module starts it. */
export const page = ({ resolve, command }) => ({
  name: 'page',
  // The page is made once for all requests.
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
        build: {
          write: false,
          rolldownOptions: { input: PAGE, output: { format: 'iife' } },
        },
      })
      // In development the app needs Vite's client, a module too: those run in their order.
      const attrs = command === 'serve' ? { type: 'module' } : {}
      return {
        html: html.replace(ENTRY, '<link id="app" rel="modulepreload" crossorigin href="$1" />'),
        tags: [{ tag: 'script', attrs, children: output[0].code, injectTo: 'body' }],
      }
    },
  },
})
