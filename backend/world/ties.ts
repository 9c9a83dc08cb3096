import type { Id } from '../../app/core/api'

/**
 * A many-to-many relation, with the time of each pair: likes, follows, what a collection holds.
 * Each pair is held once, and both ends can be asked.
 */
export class Ties {
  private readonly heads = new Map<Id, Map<Id, number>>()
  private readonly tails = new Map<Id, Map<Id, number>>()

  /** False when the two were tied already. */
  tie(head: Id, tail: Id, at = Date.now()) {
    if (this.has(head, tail)) return false
    entriesOf(this.heads, head).set(tail, at)
    entriesOf(this.tails, tail).set(head, at)
    return true
  }

  /** False when there was nothing to undo. */
  untie(head: Id, tail: Id) {
    this.tails.get(tail)?.delete(head)
    return this.heads.get(head)?.delete(tail) ?? false
  }

  has = (head: Id, tail: Id) => this.heads.get(head)?.has(tail) ?? false
  since = (head: Id, tail: Id) => this.heads.get(head)?.get(tail)

  /** What `head` is tied to, newest first. */
  from = (head: Id) => newestFirst(this.heads.get(head))
  /** Whoever is tied to `tail`, newest first. */
  to = (tail: Id) => newestFirst(this.tails.get(tail))

  /** Takes a deleted record out, whichever end it was. */
  forget(id: Id) {
    for (const tail of this.from(id)) this.untie(id, tail)
    for (const head of this.to(id)) this.untie(head, id)
  }
}

function entriesOf(table: Map<Id, Map<Id, number>>, id: Id) {
  const entries = table.get(id) ?? new Map<Id, number>()
  table.set(id, entries)
  return entries
}

const newestFirst = (entries: ReadonlyMap<Id, number> = new Map()) =>
  [...entries]
    .reverse()
    .sort(([, a], [, b]) => b - a)
    .map(([id]) => id)
