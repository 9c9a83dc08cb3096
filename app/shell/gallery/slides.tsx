/*
 * Shows the pieces of a story: two calls to action, a stage with progress, text and moving image
 * rows, and an upload slide. One request for curated media fills a list in the store, and its ids
 * feed both image rows and the upload slide. The upload slide reports back through
 * `onActionTrack`, which raises a local counter.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { curatedMedia } from '../../core/actions'
import { colors } from '../../core/colors'
import type { AppState } from '../../state'
import { getItems } from '../../state/lists/listView'
import { font } from '../../ui/theme/typography'
import {
  AnimatedImageRow,
  FittedText,
  MonthlyStatsCTA,
  ProgressIndicator,
  YearInReviewCTA,
  YearInReviewUpload,
} from '../components'
import type { Group } from './group'

function Slides() {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(curatedMedia()), [dispatch])
  // Holds ids only. While the list is empty the slides still render, with no media of their own.
  const ids = useSelector((state: AppState) => getItems(state, 'curatedMedia'))
  // Counts the calls of `onActionTrack`, which makes a press visible here without an upload
  // handler.
  const [uploads, setUploads] = useState(0)
  // The second row puts “-1” before the ids in a new array, which leaves the store's list
  // untouched and gives that row one entry even before the media arrive.
  return (
    <>
      <YearInReviewCTA yearNum="2026" onPress={() => {}} />
      <MonthlyStatsCTA onPress={() => {}} />
      <View style={styles.stage}>
        <ProgressIndicator currentIdx={2} totalCount={5} isPaused={false} timeoutMs={5000} />
        <FittedText style={styles.number}>1,234,567,890 views</FittedText>
        <AnimatedImageRow data={ids} />
        <AnimatedImageRow data={['-1', ...ids]} direction="left" />
      </View>
      <Text style={styles.name}>Asked to upload {uploads} times</Text>
      <View style={[styles.stage, styles.slide]}>
        <YearInReviewUpload myMedia={ids} mayUpload onActionTrack={() => setUploads(uploads + 1)} />
      </View>
    </>
  )
}

export const slides: Group = { name: 'Slides of a story', Group: Slides }

/**
 * The upload slide combines `stage` with `slide`, which adds just the height; the first stage
 * grows with its contents.
 */
const styles = StyleSheet.create({
  stage: { backgroundColor: colors.blacker, overflow: 'hidden' },
  slide: { height: 700 },
  number: { ...font.headlineH1, color: colors.white },
  name: { ...font.bodyS, color: colors.textMain },
})
