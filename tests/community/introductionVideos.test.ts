/*
 * Checks which folder a community and a language lead to, comparing the path and query of the
 * parsed address.
 */
import { getPostUploadVideoUrl } from '../../app/community/introductionVideos'

// The region's case is mended (es_es gives es-ES), while pt_br and a missing language fall back to
// en-US. An escaped slash cannot add a folder level.
test.each([
  { community: 'ombrix-team', language: 'tr_TR', folder: 'ombrix-team/tr-TR' },
  { community: 'ombrix-team', language: 'es_es', folder: 'ombrix-team/es-ES' },
  { community: 'a/b', language: 'pt_br', folder: 'a%2Fb/en-US' },
  { community: '', language: undefined, folder: 'default/en-US' },
  { community: '..', language: 'en_us', folder: 'default/en-US' },
])('$community in $language has its film in $folder', ({ community, language, folder }) => {
  const { pathname, search } = new URL(getPostUploadVideoUrl(community, language))
  expect(pathname + search).toBe(
    `/community-feed-onboarding/communities/${folder}/post-upload.mp4?hash=8may`,
  )
})
