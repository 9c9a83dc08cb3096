import { useEffect, useState } from 'react'
import { useStore } from 'react-redux'
import { type Action, leaveRoute, setMilestone } from '../../../core/actions'
import type { Params } from '../../../core/navigation/routes'
import type { ScreenProps } from '../../../core/navigation/screen'
import type { AppState } from '../../../state'
import { readCount } from '../readCount'
import { StoriesViewer, type StoryItemRecord } from '../StoriesViewer'
import { StoryScreen } from '../StoryScreen'
import { celebrate } from './celebrate'
import { mapMilestones } from './mapMilestones'

/** The milestone that a link tells of; null for one that makes no sense. */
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
    if (story.length > 0) setPages(story)
    else dispatch(leaveRoute(key))
  }, [dispatch, getState, key, params])

  return (
    <StoryScreen>
      {pages.length > 0 && <StoriesViewer items={pages} timeoutMs={8000} route={route} />}
    </StoryScreen>
  )
}
