/*
 * Shows the public collections in a size picked with buttons, and the popular users both as a
 * strip and as a list. Each group dispatches its own request after mounting and draws a list
 * connected through mapForScrollLoad. The size and the collecting mode are state of Collections
 * and reach the list as props, so a change of either keeps the same list mounted.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { getCollections, popularUsers } from '../../core/actions'
import { colors } from '../../core/colors'
import { mapForScrollLoad } from '../../state/lists/connectList'
import { units } from '../../ui/theme/units'
import {
  CollectionHeader,
  CollectionList,
  EmptyState,
  MediumCard,
  TextButton,
  UserList,
} from '../components'
import type { Group } from './group'

/**
 * Three lists share this element, which is possible because an element only describes what to draw
 * and each place mounts its own copy.
 */
const empty = <EmptyState icon="collection" text="Nothing yet" />

/** The public collections in the three sizes; the first also with a medium to collect. */
function Collections() {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(getCollections()), [dispatch])
  const [size, setSize] = useState<Size>('medium')
  // Decides whether the list gets a mediaId or undefined. The button's label names the mode that a
  // press leads to, not the current one.
  const [isCollecting, setIsCollecting] = useState(false)
  return (
    <>
      <View style={styles.row}>
        {sizes.map((name) => (
          <TextButton key={name} size="small" label={name} onPress={() => setSize(name)} />
        ))}
        <TextButton
          size="small"
          label={isCollecting ? 'Open them' : 'Collect a photo'}
          onPress={() => setIsCollecting(!isCollecting)}
        />
      </View>
      <View style={styles.list}>
        <PublicCollections
          size={size}
          mediaId={isCollecting ? '10003' : undefined}
          empty={empty}
          renderedItems={[<MediumCard key="likes" title="translation:user.your_likes" private />]}
        >
          <CollectionHeader
            title="Collections"
            subtitle="A header of their screen"
            headerActionIcon="share"
            headerActionLabel="Share"
            onHeaderAction={() => {}}
          />
        </PublicCollections>
      </View>
    </>
  )
}

/**
 * as const keeps the literal names, so Size becomes 'large' | 'medium' | 'small' instead of
 * string. Collections reads this only while rendering, when the module has finished loading, so it
 * may stand below its use.
 */
const sizes = ['large', 'medium', 'small'] as const
type Size = (typeof sizes)[number]
const PublicCollections = mapForScrollLoad('collections', getCollections)(CollectionList)

function People() {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(popularUsers()), [dispatch])
  return (
    <>
      <PopularUsers horizontal empty={empty} />
      <View style={styles.list}>
        <PopularUsers empty={empty} />
      </View>
    </>
  )
}

/**
 * One connected component for both copies in People, which therefore read the same 'popularUsers'
 * list and differ only in their props.
 */
const PopularUsers = mapForScrollLoad('popularUsers', popularUsers)(UserList)

export const collections: readonly Group[] = [
  { name: 'Collections', Group: Collections },
  { name: 'Lists of people', Group: People },
]

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: units.spacing },
  list: { height: 640, backgroundColor: colors.white },
})
