/*
 * Checks what the app's configuration turns into, by running the Expo command line and the Metro
 * configuration in child processes and reading what they print or how they fail. `configure` runs
 * once while the module loads and several tests share that result, while the tests of bad settings
 * start processes of their own. The last test looks only at file names. `app` and
 * `metro.config.js` are relative paths, so the suite has to run from the folder that holds them.
 */
import { execFileSync } from 'node:child_process'
import { readdirSync } from 'node:fs'
import { followLink } from '../../app/core/navigation/links'
import { returnValidLocale, VALID_LOCALES } from '../../app/core/texts/locales'
import { expo } from '../../app.json'

/** What Expo would write into the projects of the two systems. */
function configure(settings: Record<string, string>) {
  const command = [require.resolve('expo/bin/cli'), 'config', '--type', 'introspect', '--json']
  // The given settings come last and win over variables of the shell, even when they are empty
  // texts.
  const env = { ...process.env, EXPO_OFFLINE: '1', ...settings }
  // A child that exits with an error makes this throw, and because its error output is piped, the
  // message contains that output. The tests of bad settings match their text against it.
  const output = execFileSync(process.execPath, command, { env, encoding: 'utf8', stdio: 'pipe' })
  const { locales, _internal } = JSON.parse(output)
  const { ios, android } = _internal.modResults
  const { application, queries, 'uses-permission': permissions } = android.manifest.manifest
  const filters: { data?: { $: Record<string, string> }[] }[] =
    application[0].activity[0]['intent-filter']
  const links = filters
    .flatMap(({ data = [] }) => data)
    .filter(({ $ }) => $['android:host'])
    .map(({ $ }) => `${$['android:scheme']}://${$['android:host']}${$['android:pathPrefix']}`)
  // An entry marked `remove` tells the manifest merger to drop that permission, so it isn't asked
  // for. Of the others only the part after the last dot stays: `android.permission.CAMERA` becomes
  // `CAMERA`.
  const asked: string[] = permissions
    .filter(({ $ }: { $: Record<string, string> }) => $['tools:node'] !== 'remove')
    .map(({ $ }: { $: Record<string, string> }) => $['android:name']?.replace(/.*\./, ''))
  return { ios, locales, links, visibleApps: JSON.stringify(queries), asked }
}

const site = 'https://www.service.test'
const { ios, locales, links, visibleApps, asked } = configure({
  EXPO_PUBLIC_REMOTE_CONFIG_URL: `${site}/remote-config`,
  EXPO_PUBLIC_FACEBOOK_APP_ID: '123',
  EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN: 'token',
  EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID: '7-x.apps.googleusercontent.com',
})

test('phones hand over the links of the service, and Android only those that open a screen', () => {
  expect(ios.entitlements['com.apple.developer.associated-domains']).toEqual([
    'applinks:www.service.test',
  ])
  expect(links).toContain(`${site}/media`)
  // Each prefix is tried with a made-up id, as in `/media/7`. Those that `followLink` can't
  // resolve stay in the list and show up in the failure.
  expect(links.filter((link) => !followLink(`${link}/7`, site))).toEqual([])
  // These name no id.
  const pages = [`${site}/blog/news/fog/`, `${site}/meetups/oslo/`]
  // Android compares a path prefix with the start of the path, and `startsWith` repeats that rule:
  // a prefix of `/blog` would catch the first page.
  expect(links.filter((link) => pages.some((page) => page.startsWith(link)))).toEqual([])
})

test('Facebook, Google and Apple can hand people back to the app', () => {
  const schemes = ios.infoPlist.CFBundleURLTypes.flatMap(
    ({ CFBundleURLSchemes }: { CFBundleURLSchemes: string[] }) => CFBundleURLSchemes,
  )
  // The second scheme is the client id with its parts between the dots reversed.
  expect(schemes).toEqual(expect.arrayContaining(['fb123', 'com.googleusercontent.apps.7-x']))
  expect(ios.entitlements['com.apple.developer.applesignin']).toEqual(['Default'])
})

test('no projects are made with an id of Facebook that lacks its client token', () => {
  const settings = { EXPO_PUBLIC_FACEBOOK_APP_ID: '123', EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN: '' }
  expect(() => configure(settings)).toThrow('set EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN')
})

test('phones ask for what the app uses, and for nothing else', () => {
  // The whole list is compared, so a permission that some package brings along fails here too.
  expect(asked.sort()).toEqual([
    'CAMERA',
    'INTERNET',
    'READ_CALENDAR',
    'READ_EXTERNAL_STORAGE',
    'VIBRATE',
    'WRITE_CALENDAR',
    'WRITE_EXTERNAL_STORAGE',
  ])
  const reasons = Object.keys(ios.infoPlist).filter((key) => key.endsWith('UsageDescription'))
  expect(reasons.sort()).toEqual([
    'NSCalendarsFullAccessUsageDescription',
    'NSCalendarsUsageDescription',
    'NSCameraUsageDescription',
    'NSPhotoLibraryAddUsageDescription',
    'NSPhotoLibraryUsageDescription',
  ])
  // iOS shows the reasons for its permission requests in these languages.
  expect(Object.keys(locales).map(returnValidLocale).sort()).toEqual([...VALID_LOCALES].sort())
  // Each language needs exactly the keys found above: a missing reason fails, and so does a
  // leftover one.
  for (const { ios: texts } of Object.values<{ ios: object }>(locales))
    expect(Object.keys(texts).sort()).toEqual(reasons)
})

test('phones tell whether the apps are there that files are shared with', () => {
  expect(ios.infoPlist.LSApplicationQueriesSchemes).toContain('plimoeditor')
  expect(visibleApps).toContain('"plimoeditor"')
  expect(visibleApps).toContain('"com.instagram.android"')
})

test('the app may write to the keychain of the widget, and keeps the session out of it', () => {
  // Keychain items without a group go to the first one.
  const own = `$(AppIdentifierPrefix)${expo.ios.bundleIdentifier}`
  // The order is compared as well, so the test fails if the widget's group moves to the front.
  expect(ios.entitlements['keychain-access-groups']).toEqual([own, `${own}.widget`])
})

test.each(['', 'http://www.service.test/config'])(
  'no release for phones is built whose service is at "%s"',
  (address) => {
    const env = {
      ...process.env,
      NODE_ENV: 'production' as const,
      EXPO_PUBLIC_REMOTE_CONFIG_URL: address,
    }
    // Node merely loads the configuration here; no bundle has to be made for the refusal to
    // appear.
    const build = () =>
      execFileSync(process.execPath, ['metro.config.js'], { env, encoding: 'utf8', stdio: 'pipe' })
    expect(build).toThrow('set EXPO_PUBLIC_REMOTE_CONFIG_URL')
  },
)

test('both files of a pair have one ending, or a build takes the wrong one', () => {
  const files = readdirSync('app', { recursive: true, encoding: 'utf8' })
  const isHidden = (file: string) => {
    // `a/b.web.tsx` gives `a/b`, which is hidden if `a/b.ts` exists. Names that don't match give
    // no `name` and are filtered out.
    const [, name] = /^(.*)\.(?:web|ios|android)\.tsx$/.exec(file) ?? []
    return name && files.includes(`${name}.ts`)
  }
  expect(files.filter(isHidden)).toEqual([])
})
