import type { Answer } from '../app'

type Fault = {
  give: () => Answer | Promise<never>
  /** The service is to blame: lists and searches are asked for again with the next connection. */
  mayPass?: true
}

const json = (status: number, body: object) => Response.json(body, { status })

/** A body within which the connection ends. */
export const breakOff = () =>
  new ReadableStream({
    start(body) {
      body.enqueue(new TextEncoder().encode('{"data":'))
      body.error(new TypeError('network error'))
    },
  })

/** What may come instead of an answer, both when data is requested and when it is changed. */
export const faults: Readonly<Record<string, Fault>> = {
  'a fault that says why': {
    give: () => json(500, { error_messages: ['Down.'] }),
    mayPass: true,
  },
  'a fault without error fields': { give: () => json(500, { message: 'x' }), mayPass: true },
  'a time-out': { give: () => 408, mayPass: true },
  'the page of a gateway': {
    give: () => new Response('<html>', { status: 502 }),
    mayPass: true,
  },
  'half a minute of silence': { give: () => new Promise(() => {}), mayPass: true },
  'no connection': { give: () => 'no connection' },
  'a refusal': { give: () => json(422, { error_messages: ['No.'] }) },
  'a refusal of fields': { give: () => json(422, { errors: { title: ['is too long'] } }) },
  'a 401 that is not from the service': { give: () => new Response('', { status: 401 }) },
}

/** What looks like an answer, and has nothing to read. */
export const emptyAnswers: Readonly<Record<string, Fault>> = {
  'a page instead of data': { give: () => new Response('<html>') },
  'half an answer': { give: () => new Response(breakOff()) },
  'an answer without a record': { give: () => ({}) },
  'an answer with nothing but broken records': { give: () => ({ data: [null] }) },
}
