/**
 * For a plugin that patches other packages: fails a build in which one of its patterns has matched nothing, since the
 * file that it was made for has changed with an upgrade.
 */
export function mustMatch({ name, load, transform, ...others }) {
  const unmatched = new Set()
  let isRelease = false

  const watch = (hook) => {
    if (!hook) return
    const { filter, handler } = hook
    const patterns = [filter.code ?? filter.id].flat()
    for (const pattern of patterns) unmatched.add(pattern)
    return {
      filter,
      // `load` is given the id, `transform` the code before it.
      handler(...file) {
        const text = filter.code ? file[0] : file.at(hook === load ? 0 : 1)
        for (const pattern of patterns) if (pattern.test(text)) unmatched.delete(pattern)
        return handler.apply(this, file)
      },
    }
  }
  return {
    ...others,
    name,
    load: watch(load),
    transform: watch(transform),
    configResolved({ command }) {
      // In development, files are built when they are first asked for.
      isRelease = command === 'build'
    },
    generateBundle() {
      if (!isRelease) return
      for (const pattern of unmatched)
        this.error(`The plugin "${name}" has found nothing that matches ${pattern}`)
    },
  }
}
