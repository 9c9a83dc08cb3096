import { useState } from 'react'
import { Text } from 'react-native'
import { font } from '../../ui/theme/typography'
import { UploadButton } from '../components'
import type { Group } from './group'

function Uploads() {
  const [last, setLast] = useState('Nothing')
  return (
    <>
      <UploadButton
        title="Choose photos and videos"
        onAccept={({ uploadCount }) => setLast(`${uploadCount} accepted`)}
        onReject={() => setLast('Refused')}
      />
      <Text style={font.bodyM}>{`Last pick: ${last}`}</Text>
    </>
  )
}

export const uploads: Group = { name: 'Uploads', Group: Uploads }
