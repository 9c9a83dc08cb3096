/*
 * Shows the pieces of the upload screens with trending media in place of real uploads.
 * `useUploads` requests the media, turns up to five ids into upload records and dispatches them as
 * `UPLOADS_READY`, so the components can find uploads in the store by id. `Tiles` uses the same
 * ids for its previews and reads their picture addresses to build the files that another app would
 * have shared.
 */
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { BehaviorSubject } from 'rxjs'
import { curatedMedia, type SharedFile, UPLOADS_READY } from '../../core/actions'
import { colors } from '../../core/colors'
import type { AppState } from '../../state'
import { getItems } from '../../state/lists/listView'
import { getMediaById } from '../../state/media/media'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import {
  PendingUploadPreview,
  TagEditor,
  UploadGrid,
  UploadItem,
  UploadProgress,
} from '../components'
import type { Group } from './group'

/**
 * Five samples are enough for progress from 0 to 100 in steps of 25.
 */
const MAX_SAMPLES = 5

/** Trending media, made to look as if they were on their way. */
function useUploads() {
  const dispatch = useDispatch()
  const media = useSelector((state: AppState) => getItems(state, 'curatedMedia')).slice(
    0,
    MAX_SAMPLES,
  )
  // `slice` returns a new array on each render, so as a dependency `media` would run the effect
  // every time, and its dispatch could cause yet another render. The joined string compares by
  // value and changes only with the ids.
  const ids = media.join()
  useEffect(() => void dispatch(curatedMedia()), [dispatch])
  useEffect(() => {
    // Splitting an empty string gives one empty entry, so without this check an upload with an
    // empty id would be dispatched.
    if (!ids) return
    // The index sets the state of each sample: progress is 0, 25, 50, 75 and 100, and the third
    // also carries an error. For the others the spread of `false` adds nothing.
    const payload = ids.split(',').map((id, index) => ({
      id,
      medium_id: id,
      name: `${id}.jpg`,
      upload_url: '',
      fields: {},
      uploaded$: new BehaviorSubject(index * 25),
      // Does nothing, so the progress stays at its first value.
      request: async () => {},
      ...(index === 2 && { error: 'This upload failed.' }),
    }))
    dispatch({ type: UPLOADS_READY, payload })
  }, [dispatch, ids])
  return media
}

function Tiles() {
  const ids = useUploads()
  // The selector returns a string because `useSelector` compares results by reference, and a new
  // array would cause a render after every action. A medium without a picture gives an empty
  // entry, which keeps the positions in line with `ids`.
  const pictures = useSelector((state: AppState) =>
    ids.map((id) => getMediaById(state, id)?.image?.medium ?? '').join(),
  ).split(',')
  const [first] = ids
  // Comes after the hooks, which must run in the same order on each render, even while there are
  // no media.
  if (!first) return null
  // The second file is marked as not approved, so the preview shows both cases.
  const shared = pictures.map(
    (url, index): SharedFile => ({
      url,
      preview_url: url,
      mimeType: 'image/jpeg',
      width: 4000,
      height: 3000,
      approved: index !== 1,
      validFileType: true,
    }),
  )
  return (
    <>
      <View style={styles.row}>
        <UploadItem id={first} showAudioRemoved style={styles.tile} />
        <View style={[styles.tile, styles.dark]}>
          <UploadProgress id={ids[1]} />
        </View>
      </View>
      <Text style={font.bodyM}>Uploads, and what another app has shared</Text>
      <PendingUploadPreview
        data={ids}
        selectedItem={first}
        showError
        showProgress
        previewStyle={styles.tile}
      />
      <PendingUploadPreview pendingData={shared} previewStyle={styles.tile} />
      <PendingUploadPreview placeholderCount={3} previewStyle={styles.tile} />
      <UploadGrid parentWidth={350} itemHeight={120} style={styles.grid} />
      <Text style={font.bodyM}>The tags that two media of the library have in common</Text>
      <TagEditor selected={ids.slice(0, 2)} autofocus={false} />
    </>
  )
}

export const uploadPieces: Group = { name: 'Uploads under way', Group: Tiles }

/**
 * The width of `grid` equals the `parentWidth` passed to `UploadGrid`; change the two together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: units.spacing },
  tile: { width: 90, height: 90 },
  dark: { backgroundColor: colors.jellyfish },
  grid: { width: 350 },
})
