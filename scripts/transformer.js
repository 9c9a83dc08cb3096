/** The transformer of Metro (`transform`) and jest (`process`): makes modules of tables of texts and of drawings. */
const { extname } = require('node:path')
const { parse } = require('yaml')

const readers = {
  '.yml': parse,
  // The outline of all shapes in a drawing. Its colour and size are those of the component that shows it.
  '.svg': (drawing) => Array.from(drawing.matchAll(/ d="([^"]+)"/g), ([, d]) => d).join(''),
}

const read = (source, file) => readers[extname(file)]?.(source)

const compile = (source, file) => {
  const content = read(source, file)
  return content === undefined ? source : `module.exports = ${JSON.stringify(content)}`
}

module.exports = {
  read,
  transform(file) {
    const babel = require('@expo/metro-config/babel-transformer')
    return babel.transform({ ...file, src: compile(file.src, file.filename) })
  },
  process: (source, file) => ({ code: compile(source, file) }),
}
