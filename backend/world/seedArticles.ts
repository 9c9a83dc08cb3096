import lines from '../data/articles.json'
import type { ArticleRecord } from './article'
import { DAY } from './time'
import { isApproved, type MediumRecord, type World } from './world'

const FIRST_ID = 501

/** In the data, media go by the names of their samples. Some elements are broken on purpose. */
export function seedArticles(world: World, now: number) {
  for (const [index, { by, cover, days, type, body, ...texts }] of lines.entries()) {
    const id = String(FIRST_ID + index)
    world.articles.set(id, {
      ...texts,
      id,
      userId: by,
      type: readType(type),
      publishedAt: now - days * DAY,
      coverId: idOf(world, 'photo', cover, by),
      body: body
        .join('\n\n')
        .replace(
          /<ombrix-(image|video) id="([^"]+)"/g,
          (_, element, sample) =>
            `<ombrix-${element} id="${idOf(world, element === 'video' ? 'video' : 'photo', sample, by)}"`,
        ),
    })
  }
}

function readType(type: string): ArticleRecord['type'] {
  if (type === 'news' || type === 'tips' || type === 'stories') return type
  throw new Error(`There are no articles of the type "${type}".`)
}

/** The id of a medium made from the sample: the author's own, or anyone's. */
function idOf(world: World, kind: MediumRecord['kind'], sample: string, author: string) {
  const media = [...world.media.values()].filter(
    (medium) => medium.kind === kind && medium.source === sample && isApproved(medium),
  )
  const medium = media.find(({ userId }) => userId === author) ?? media[0]
  if (!medium) throw new Error(`There is no ${kind} of "${sample}".`)
  return medium.id
}
