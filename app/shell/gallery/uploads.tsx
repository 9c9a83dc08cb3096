import { useState } from 'react'
import { Text } from 'react-native'
import { shallowEqual, useSelector } from 'react-redux'
import type { SharedFile } from '../../core/actions'
import type { AppState } from '../../state'
import { getItems } from '../../state/lists/listView'
import { getMediaById } from '../../state/media/media'
import { font } from '../../ui/theme/typography'
import { ShareLoginPrompt } from '../../uploads/ShareLoginPrompt'
import { UploadPromptMain } from '../../uploads/UploadPrompt'
import { TextButton, UploadButton, UploadLimitPrompt } from '../components'
import type { Group } from './group'

const getPictures = (state: AppState) =>
  getItems(state, 'curatedMedia').flatMap((id) => getMediaById(state, id)?.image?.medium ?? [])

/** The second is too small. */
const share = (url: string, index: number): SharedFile => ({
  url,
  mimeType: 'image/jpeg',
  width: 4000,
  height: 3000,
  approved: index !== 1,
  validFileType: true,
})

function Uploads() {
  const shared = useSelector(getPictures, shallowEqual).slice(0, 6).map(share)
  const [last, setLast] = useState('Nothing')
  const [open, setOpen] = useState<'terms' | 'sign-in'>()
  const [isAgreementOk, setIsAgreementOk] = useState(false)
  const close = () => setOpen(undefined)
  return (
    <>
      <UploadButton
        title="Choose photos and videos"
        onAccept={({ uploadCount }) => setLast(`${uploadCount} accepted`)}
        onReject={() => setLast('Refused')}
      />
      <Text style={font.bodyM}>{`Last pick: ${last}`}</Text>
      <UploadLimitPrompt uploadLimits={{ max: 10, remaining: 3 }} uploadCount={2} />
      <UploadLimitPrompt uploadLimits={{ max: 10, remaining: 3 }} uploadCount={4} />
      <TextButton label="What another app has shared" onPress={() => setOpen('terms')} />
      <TextButton label="The same, for a visitor" onPress={() => setOpen('sign-in')} />
      <UploadPromptMain
        coverScreen
        isOpen={open === 'terms'}
        onClose={close}
        pendingUploads={shared}
        isAgreementOk={isAgreementOk}
        onAgreementToggle={setIsAgreementOk}
        onAcceptUpload={close}
      />
      <ShareLoginPrompt
        coverScreen
        isOpen={open === 'sign-in'}
        pendingUploads={shared}
        onCancel={close}
        onJoin={close}
      />
    </>
  )
}

export const uploads: Group = { name: 'Uploads', Group: Uploads }
