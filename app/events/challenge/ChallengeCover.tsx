import { View } from 'react-native'
import type { ChallengeRecord } from '../../state/events/challengeDetails'
import { useWindow } from '../../ui/theme/useWindow'
import { getChallengeLayout } from '../challengeLayout'
import { ChallengePreview } from './ChallengePreview'

/** The featured media from edge to edge; a dark place where there are none. */
export function ChallengeCover({ media }: { media: ChallengeRecord['featured_media'] }) {
  const { challengeLayout } = useWindow(getChallengeLayout)
  return (
    <View style={[challengeLayout.preview, !media?.length && challengeLayout.previewEmpty]}>
      {media?.length ? <ChallengePreview media={media} styles={challengeLayout} /> : null}
    </View>
  )
}
