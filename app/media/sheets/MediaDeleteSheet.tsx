import { useState } from 'react'
import type { Id } from '../../core/api'
import { ModalView } from '../../ui/modals/ModalView'
import MediaDeleteModal from './MediaDeleteModal'

type Props = { id: Id; onClose: () => void }

/** Opens when it is mounted. `onClose` is called after the exit animation, so that the owner can unmount it then. */
export function MediaDeleteSheet({ id, onClose }: Props) {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <ModalView coverScreen customContents isOpen={isOpen} onClose={onClose}>
      <MediaDeleteModal id={id} onClose={() => setIsOpen(false)} />
    </ModalView>
  )
}
