/** Turns a table of texts into a module, for Metro (`transform`) and for jest (`process`). */
const { parse } = require('yaml')

const compile = (yaml) => `module.exports = ${JSON.stringify(parse(yaml))}`

module.exports = {
  transform(file) {
    const babel = require('@expo/metro-config/babel-transformer')
    return babel.transform(
      file.filename.endsWith('.yml') ? { ...file, src: compile(file.src) } : file,
    )
  },
  process: (yaml) => ({ code: compile(yaml) }),
}
