import { getMeetups, getMeetupUsers } from '../../core/actions'
import { mapForScrollLoad, mapPagination } from '../lists/connectList'

export const connectMeetupEvents = mapForScrollLoad('meetupEvents', getMeetups)
export const { connectList, connectLoad, connectNav } = mapPagination('meetupEvents', getMeetups)

/** Who attends the meetup `id`. */
export const connectMeetupEventUsers = mapForScrollLoad('meetupEventUsers', getMeetupUsers)
