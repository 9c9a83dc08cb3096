/** Calls the API: `path` begins with "/". The answer is not checked yet. */
export type Request = (path: string, options?: RequestOptions) => Promise<Response>

export type RequestOptions = Omit<RequestInit, 'body'> & {
  /** Records and lists travel as JSON, texts as they are. */
  body?: unknown
}
