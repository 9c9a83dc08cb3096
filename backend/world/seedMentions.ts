import sites from '../data/sites.json'
import { isApproved, type World } from './world'

/** Each line of the data has a site, its logo and the pages that show one picture. */
export function seedMentions(world: World) {
  for (const user of ['1', '7']) {
    const media = [...world.media.values()].filter(
      (medium) => medium.userId === user && medium.kind === 'photo' && isApproved(medium),
    )
    for (const [index, [site = '', logo = '', ...pages]] of sites.entries()) {
      const medium = media[index * 2]
      if (medium) world.mentions.push({ mediumId: medium.id, site, logo, pages })
    }
  }
}
