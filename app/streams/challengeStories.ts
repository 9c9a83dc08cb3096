import type { Id, Url } from '../core/api'
import { getServiceUrl } from '../core/config'

type Story = { readonly userId: Id } & (
  | { readonly type: 'image'; readonly value: Url }
  | { readonly type: 'medium'; readonly value: Id }
)

/** Contributors who tell visitors of a challenge why to take part, each beside a picture. */
export const getStories = (): readonly Story[] => [
  { userId: '7', type: 'image', value: `${getServiceUrl()}/assets/story-1.jpg` },
  { userId: '8', type: 'image', value: `${getServiceUrl()}/assets/story-2.jpg` },
  { userId: '9', type: 'medium', value: '10002' },
]
