// Written by `npm run texts`: the keys of the English table, each with the values that its text needs.
export type Texts = {
  'common.cancel': never
  'common.clear': never
  'common.close': never
  'common.confirm': never
  'common.continue': never
  'common.delete': never
  'common.dismiss': never
  'common.done': never
  'common.download': never
  'common.email': never
  'common.follow': never
  'common.following': never
  'common.go_back': never
  'common.load_more': never
  'common.loading': never
  'common.next': never
  'common.offline': never
  'common.open_settings': never
  'common.password': never
  'common.photos': never
  'common.posts': never
  'common.read_more': never
  'common.share': never
  'common.upload': never
  'common.users': never
  'common.videos': never
  'common.view': never
}
