/*
 * Shows a photo and a clip with their reactions, modals and deletion sheet, and then the photo's
 * author in each listed view mode. Both groups take their samples from the trending media through
 * useSamples, which requests the list and picks from it. The first two buttons open a medium by
 * dispatching a toggle, while the deletion sheet is opened by local state.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { curatedMedia, openToggle } from '../../core/actions'
import { colors } from '../../core/colors'
import { MediaModal } from '../../media/page/MediaModal'
import Reactions from '../../media/reactions/Reactions'
import { MediaDeleteModal } from '../../media/sheets/MediaDeleteModal'
import type { AppState } from '../../state'
import { getItems } from '../../state/lists/listView'
import { getMediaById } from '../../state/media/media'
import { getUserById } from '../../state/users/users'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import type { ViewMode } from '../../users/badgeLooks'
import { UserAvatar } from '../../users/UserAvatar'
import {
  CompactNameBanner,
  Modal,
  ReactionModal,
  TextButton,
  User,
  UserProfile,
} from '../components'
import type { Group } from './group'

/** The first photo and the first clip of the trending media. */
function useSamples() {
  // Media and People both call this hook, so each requests the list itself and neither depends on
  // the other being mounted.
  const dispatch = useDispatch()
  useEffect(() => void dispatch(curatedMedia()), [dispatch])
  // Builds a selector for one kind. It is a new function on each render, but its result is an id,
  // which compares by value, so the component renders again only when a different sample is found.
  // With no match the result is undefined.
  const find = (kind: 'image' | 'video') => (state: AppState) =>
    getItems(state, 'curatedMedia').find((id) => getMediaById(state, id)?.[kind])
  return { photo: useSelector(find('image')), clip: useSelector(find('video')) }
}

function Media() {
  const dispatch = useDispatch()
  const { photo, clip } = useSamples()
  const [isAsked, setIsAsked] = useState(false)
  // Deleting only counts up here; the photo shown as the user's own upload stays in the store.
  const [deletions, setDeletions] = useState(0)
  const close = () => setIsAsked(false)
  // Has to come after the hooks, which React needs in the same order on each render. Both samples
  // are required, so a list with photos but no clip leaves the group blank.
  if (!photo || !clip) return null
  return (
    <>
      <Reactions id={photo} />
      <View style={styles.row}>
        <TextButton
          label="A photo over the page"
          onPress={() => dispatch(openToggle('media_modal', { mediaId: photo }))}
        />
        <TextButton
          label="A clip over the page"
          onPress={() => dispatch(openToggle('media_modal', { mediaId: clip }))}
        />
        <TextButton label="Delete an own upload" onPress={() => setIsAsked(true)} />
      </View>
      <Text style={styles.name}>Would have been deleted {deletions} times</Text>
      <Modal coverScreen customContents isOpen={isAsked} onClose={close}>
        <MediaDeleteModal
          id={photo}
          isOwn
          onDelete={() => setDeletions(deletions + 1)}
          onClose={close}
        />
      </Modal>
      <MediaModal />
      <ReactionModal />
    </>
  )
}

/**
 * The type rejects a name that isn't a view mode, but it doesn't report one that is left out, so a
 * new mode has to be added by hand.
 */
const viewModes: readonly ViewMode[] = [
  'grid',
  'feed',
  'reaction',
  'comment',
  'gridLight',
  'media',
  'header',
  'card',
  'settings',
  'profile',
  'download',
  'meetup',
  'nav',
]
/**
 * The modes that get a dark ground. For the rest, has() gives false, which a style array skips.
 */
const onDark: ReadonlySet<ViewMode> = new Set(['gridLight', 'media', 'header'])

function People() {
  const { photo } = useSamples()
  // Both the medium and its user can be absent. The ?? turns a null user into undefined, so author
  // is either an id or undefined.
  const author = useSelector((state: AppState) => getMediaById(state, photo)?.user ?? undefined)
  const user = useSelector((state: AppState) => getUserById(state, author))
  // Unlike Media, this doesn't wait for the samples: the badges are drawn with an undefined id
  // until the photo's author is known.
  const badges = viewModes.map((viewMode) => (
    <View key={viewMode}>
      <Text style={styles.name}>{viewMode}</Text>
      <View style={[styles.place, onDark.has(viewMode) && styles.dark]}>
        <User
          id={author}
          viewMode={viewMode}
          subtitle="2 hours ago"
          showFollowingStatus
          showEdited
        />
      </View>
    </View>
  ))
  // The compact bar takes the user record itself and not an id, so it appears only once the record
  // has been found.
  return (
    <>
      {badges}
      <Text style={styles.name}>The avatar alone, in a size of its place</Text>
      <View style={styles.row}>
        <UserAvatar viewMode="header" avatar={user?.avatar} style={styles.avatar} />
        <UserAvatar viewMode="header" />
      </View>
      <Text style={styles.name}>The head of a profile, and what stays of it in the bar above</Text>
      <View style={[styles.place, styles.dark]}>
        <UserProfile id={author ?? ''} withActions withSocial withStats />
        {user && <CompactNameBanner attrs={user} />}
      </View>
    </>
  )
}

export const media: readonly Group[] = [
  { name: 'A medium', Group: Media },
  { name: 'People', Group: People },
]

/**
 * The first avatar takes its size, 120 square with corners of 24, from the style given to it; the
 * second gets neither picture nor style and shows what UserAvatar does by itself.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: units.spacing },
  name: { ...font.bodyS, color: colors.textMain },
  avatar: { width: 120, height: 120, borderRadius: 24 },
  place: { padding: units.headerSpacing, backgroundColor: colors.white },
  dark: { backgroundColor: colors.neutralBlack },
})
