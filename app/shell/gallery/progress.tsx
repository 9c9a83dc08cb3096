/*
 * Shows spinners and progress bars at fixed values, without a value, and during a simulated
 * transfer. Progress travels in RxJS subjects: the fixed ones are created once for the module,
 * while `useTransfer` owns one for each mount and moves it with a timer. A step of the transfer
 * therefore changes no React state in this group.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BehaviorSubject } from 'rxjs'
import { colors } from '../../core/colors'
import { units } from '../../ui/theme/units'
import { ProgressBar, Spinner, TextButton } from '../components'
import type { Group } from './group'

const at = (value: number) => new BehaviorSubject(value)
/**
 * The middle value is a fraction, so the bars also meet a number that is not whole.
 */
const [none, some, all] = [at(0), at(42.7), at(100)]

/** A transfer that takes two seconds. */
function useTransfer() {
  // The initialiser function runs on the first render only, so the same subject lasts as long as
  // the component.
  const [progress] = useState(() => at(0))
  const [isRunning, setIsRunning] = useState(false)
  useEffect(() => {
    if (!isRunning) return
    const timer = setInterval(() => {
      // A hundred steps of 20 ms take about two seconds. The tick that finds 100 ends the run, and
      // the cleanup then clears the timer.
      if (progress.value < 100) progress.next(progress.value + 1)
      else setIsRunning(false)
    }, 20)
    return () => clearInterval(timer)
  }, [isRunning, progress])
  const start = () => {
    // Pressing again during a run goes back to 0. `isRunning` is already true then, so the
    // existing timer carries on and no second one starts.
    progress.next(0)
    setIsRunning(true)
  }
  return { progress, start }
}

function Indicators() {
  const { progress, start } = useTransfer()
  return (
    <>
      <View style={styles.row}>
        <Spinner />
        <Spinner size="small" color={colors.primary} />
      </View>
      <ProgressBar progress={none} showSpinner={false} style={styles.bar} />
      <ProgressBar progress={some} style={styles.bar} />
      <ProgressBar progress={all} style={styles.bar} />
      <View style={styles.tile}>
        <ProgressBar progress={some} variant="overlay" reverse style={styles.veil} />
      </View>
      <View style={styles.tile}>
        <ProgressBar />
      </View>
      <ProgressBar progress={progress} showSpinner={false} style={styles.bar} />
      <TextButton label="Transfer" onPress={start} />
    </>
  )
}

export const progress: Group = { name: 'Progress', Group: Indicators }

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: units.headerSpacing },
  bar: { backgroundColor: colors.btnBgDark, overflow: 'hidden' },
  tile: { width: 160, height: 120, backgroundColor: colors.jellyfish },
  veil: { height: '100%' },
})
