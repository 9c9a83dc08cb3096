import type { ComponentProps } from 'react'
import { Tags } from '../media/tags/Tags'
import { connect } from '../state/connect'
import { getSuggestions } from '../state/search/searchResults'

type Props = Omit<ComponentProps<typeof Tags>, 'tags' | 'baseTerm' | 'trackingLabel'> & {
  related: readonly string[]
  searchKey: string
}

/** Searches that are related to the current one. */
export const RelatedTags = ({ related, searchKey, ...row }: Props) => (
  <Tags {...row} tags={related} baseTerm={searchKey} trackingLabel="related" />
)

export default connect((state) => ({
  related: getSuggestions(state),
  searchKey: state.search.key,
}))(RelatedTags)
