/** The rooms of the app. Each imports only from those before it, so that it can be read without those after it. */
const rooms = [
  'platform',
  'core',
  'state',
  'streams',
  'ui',
  'users',
  'media',
  'collections',
  'uploads',
  'account',
  'events',
  'stats',
  'community',
  'search',
  'profile',
  'shell',
]

module.exports = {
  forbidden: rooms.slice(0, -1).map((room, index) => ({
    name: `${room}-imports-a-later-room`,
    severity: 'error',
    from: { path: `^app/${room}/` },
    to: {
      path: `^app/(${rooms.slice(index + 1).join('|')})/`,
      // `core` may import types from later rooms: its store carries the state, and needs the type of it.
      ...(room === 'core' && { dependencyTypesNot: ['type-only'] }),
    },
  })),
  options: {
    includeOnly: '^app',
    moduleSystems: ['es6'],
    tsPreCompilationDeps: 'specify',
    tsConfig: { fileName: 'tsconfig.json' },
  },
}
