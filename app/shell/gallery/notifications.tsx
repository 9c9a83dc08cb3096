/*
 * Builds sample notifications in the shape of the API type and renders them above an empty state.
 * `create` supplies the fields that the samples share, and `news` is assembled once when the
 * module loads, so the group itself needs neither the store nor a request.
 */
import { View } from 'react-native'
import type { Notification as Item } from '../../core/api'
import { EmptyGridCommunity, Notification } from '../components'
import type { Group } from './group'

/**
 * Taken from the API type, so a kind that the API type does not know fails to compile here.
 */
type Kind = Item['attributes']['kind']

const ada = { id: '7', type: 'users', attributes: { full_name: 'Ada Berg' } } as const
/**
 * Stands for a number of people and not for one, hence the null id.
 */
const others = { id: null, type: 'users', attributes: { full_name: '12 others' } } as const

/**
 * The id joins kind and raw text, for example `comment-` when the text is empty. It also serves as
 * the React key, so two samples must differ in one of them. `meta` is spread last and can
 * therefore replace the default actors.
 */
const create = (kind: Kind, raw = '', meta: Partial<Item['meta']> = {}, seen = true): Item => ({
  id: `${kind}-${raw}`,
  type: 'notifications',
  attributes: {
    kind,
    seen,
    created_at: '2026-01-02T12:00:00Z',
    icon: { src: '' },
    message: { raw },
  },
  meta: { actors: { data: [ada, others] }, ...meta },
})

const longText = 'لقد انتظرت ثلاث ساعات حتى يأتي هذا الضوء. '.repeat(6)

const news: readonly Item[] = [
  create('comment', '', { post_id: '20002', first_comment: true, text: longText }, false),
  create('reaction', '', { reaction_type: 'emotional', reaction_count: 4 }),
  create('like', '%{actors} liked your photo.'),
  create('stats', 'Your monthly statistics are here.'),
  create('welcome', 'Welcome to Ombrix!'),
]

/** Notifications of several kinds, and the empty state. */
const News = () => (
  <View>
    {news.map((item) => (
      <Notification key={item.id} item={item} />
    ))}
    <EmptyGridCommunity
      title="Nothing new"
      subtitle="What others say about your posts will show up here."
      actionLbl="Go to the feed"
      action={() => {}}
    />
  </View>
)

export const notifications: Group = { name: 'Notifications', Group: News }
