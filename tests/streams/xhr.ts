/** A fake XMLHttpRequest, as far as uploads need one, over whatever answers `fetch`. */
export class Xhr {
  status = 0
  onload = () => {}
  onerror = () => {}
  onabort = () => {}
  readonly upload = { onprogress: (_: { loaded: number; total: number }) => {} }
  #method = ''
  #url = ''

  open(method: string, url: string) {
    this.#method = method
    this.#url = url
  }

  async send(body: FormData) {
    try {
      this.upload.onprogress({ loaded: 1, total: 2 })
      this.status = (await fetch(this.#url, { method: this.#method, body })).status
      this.onload()
    } catch {
      this.onerror()
    }
  }

  abort() {
    this.onabort()
  }
}
