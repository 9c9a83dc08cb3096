import { useEffect, useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import { type Action, leaveRoute, refreshMe, setMilestone } from '../../../core/actions'
import type { Params } from '../../../core/navigation/routes'
import type { ScreenProps } from '../../../core/navigation/screen'
import type { AppState } from '../../../state'
import { readCount } from '../readCount'
import { StoriesViewer, type StoryItemRecord } from '../StoriesViewer'
import { StoryLoading, StoryScreen } from '../StoryScreen'
import { celebrate } from './celebrate'
import { mapMilestones } from './mapMilestones'

/** The milestone that a link names; `null` if it is invalid. */
function readMilestone({ id, live_views }: Params) {
  if (id === undefined) return live_views ? setMilestone(0, 'timetovalue') : undefined
  const value = readCount(id)
  return value ? setMilestone(value, 'views') : null
}

/** Celebrates the milestone of its link, or plays the latest one again. */
export default function MilestoneFeature({ route: { key, params }, route }: ScreenProps) {
  const { dispatch, getState } = useStore<AppState, Action>()
  const [pages, setPages] = useState<readonly StoryItemRecord[]>([])

  useEffect(() => {
    const milestone = readMilestone(params ?? {})
    // Also for visitors: they see it once they have signed in.
    if (milestone) dispatch(milestone)
    const current = mapMilestones(getState())
    const story = current.isSignedIn && milestone !== null ? celebrate(current) : []
    if (story.length === 0) return void dispatch(leaveRoute(key))
    setPages(story)
    if (isNumberAwaited(getState())) dispatch(refreshMe())
  }, [dispatch, getState, key, params])

  const isWaiting = useSelector(isNumberAwaited)
  if (pages.length === 0) return <StoryScreen />
  return (
    <StoryScreen>
      {isWaiting ? (
        <StoryLoading route={route} />
      ) : (
        <StoriesViewer items={pages} timeoutMs={8000} route={route} />
      )}
    </StoryScreen>
  )
}

/** The profile in the state may be older than the first views. */
const isNumberAwaited = (state: AppState) =>
  mapMilestones(state).timeToValue !== undefined && !state.me.attributes.image_views_all_time
