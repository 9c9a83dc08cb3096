/*
 * Shows the blogs stored under 'blogs' three times, as a large horizontal strip and in two boxes
 * of fixed height; the three copies share the one request that Blog dispatches after mounting.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { getBlogs } from '../../core/actions'
import { mapForScrollLoad } from '../../state/lists/connectList'
import { BlogList } from '../components'
import type { Group } from './group'

/**
 * Connected at module level, because a component made inside Blog would be a new type on each
 * render and React would remount the lists.
 */
const Articles = mapForScrollLoad('blogs', getBlogs)(BlogList)

/** The blog in its three sizes. */
function Blog() {
  const dispatch = useDispatch()
  // void drops what dispatch returns, since React would take a returned value for a cleanup
  // function.
  useEffect(() => void dispatch(getBlogs()), [dispatch])
  return (
    <>
      <Articles horizontal size="large" />
      {(['medium', 'small'] as const).map((size) => (
        <View key={size} style={styles.list}>
          <Articles size={size} />
        </View>
      ))}
    </>
  )
}

export const articles: Group = { name: 'Articles', Group: Blog }

const styles = StyleSheet.create({ list: { height: 300 } })
