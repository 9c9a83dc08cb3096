import { useState } from 'react'
import type { Id } from '../../core/api'
import { ModalView } from '../../ui/modals/ModalView'
import MediaDeleteModal from './MediaDeleteModal'

type Props = { id: Id; onClose: () => void }

/** Opens at once, and closes before it is taken away. */
export function MediaDeleteSheet({ id, onClose }: Props) {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <ModalView coverScreen customContents isOpen={isOpen} onClose={onClose}>
      <MediaDeleteModal id={id} onClose={() => setIsOpen(false)} />
    </ModalView>
  )
}
