import { SETTINGS_CHANGE, UPLOAD_PENDING_CANCEL } from '../core/actions'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import { getChallengeInterest } from '../state/events/participation'
import { getSetting } from '../state/settings'
import { getToggleMetaProp } from '../state/toggles'

const mapAgreement = (state: AppState) => ({
  isAgreementOk: getSetting(state, 'uploadAgreement') === true,
})

const onAgreementToggle = (value: boolean) =>
  ({ type: SETTINGS_CHANGE, field: 'uploadAgreement', value }) as const

/** For the prompt that any screen can open. */
export const connectUploadPrompt = connect(
  (state: AppState) => ({
    ...mapAgreement(state),
    pendingUploads: state.uploads.pendingUploads,
    // Every navigation clears the `meta` of toggles, so the challenge is also remembered elsewhere.
    challenge_id: getToggleMetaProp(state, 'challenge_id') ?? getChallengeInterest(state),
  }),
  {
    onAgreementToggle,
    onPendingUploadCancel: () => ({ type: UPLOAD_PENDING_CANCEL }) as const,
  },
)

/** For a prompt that its owner opens. */
export const connectManualPrompt = connect(mapAgreement, { onAgreementToggle })
