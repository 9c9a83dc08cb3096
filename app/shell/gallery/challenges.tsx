/*
 * Shows one set of challenges four times, as a large strip and then as a list in each size, all
 * fed by the one request that Cards dispatches after mounting.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { getChallenges } from '../../core/actions'
import { connectChallenges } from '../../state/events/connectChallenges'
import { ChallengeList } from '../components'
import type { Group } from './group'

/**
 * Connected once, outside Cards, so that the lists keep their component type between renders.
 */
const Challenges = connectChallenges(ChallengeList)

/** The challenges in their three sizes. */
function Cards() {
  const dispatch = useDispatch()
  // The store's dispatch stays the same between renders, so the effect doesn't run again when
  // Cards renders again.
  useEffect(() => void dispatch(getChallenges()), [dispatch])
  return (
    <>
      <Challenges horizontal size="large" />
      {(['large', 'medium', 'small'] as const).map((size) => (
        <View key={size} style={styles.list}>
          <Challenges size={size} />
        </View>
      ))}
    </>
  )
}

export const challenges: Group = { name: 'Challenges', Group: Cards }

const styles = StyleSheet.create({ list: { height: 480 } })
