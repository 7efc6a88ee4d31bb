/**
 * What the files of a folder give, loaded at the first use. One that doesn't load is named in `broken` and tried again
 * the next time; the others work meanwhile.
 */
export function foundIn<T>(files: Record<string, () => Promise<T>>) {
  let loading: ReturnType<typeof load> | undefined

  async function load() {
    const found: T[] = []
    const broken: string[] = []
    for (const [file, read] of Object.entries(files)) {
      await read().then(value => value && found.push(value), (error: Error) => broken.push(`${file}: ${error.message}`))
    }
    if (broken.length) {
      console.error(`Left out of the sandbox:\n${broken.join('\n')}`)
      loading = undefined
    }
    return { found, broken }
  }

  return () => loading ??= load()
}
