/*
 * Shows twelve photo buttons and, over them, a viewer for the one that was pressed. Page holds the
 * open photo and Viewer reports back through onClose, from its button or the Escape key. Closing
 * unmounts the viewer with its images and its listener.
 */
import { useEffect, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { fit, type Photo, photos } from './photos'

type Props = { photo: Photo; onClose: () => void }

/** One photograph with thirty others below it. */
function Viewer({ photo, onClose }: Props) {
  // Page passes a new onClose with each render, so the old listener is removed before the next is
  // added. The same cleanup runs on closing.
  useEffect(() => {
    const handleKey = ({ key }: KeyboardEvent) => {
      if (key === 'Escape') onClose()
    }
    addEventListener('keydown', handleKey)
    return () => removeEventListener('keydown', handleKey)
  }, [onClose])
  return (
    <div
      role="dialog"
      style={{ position: 'fixed', inset: 0, overflow: 'auto', background: '#fff' }}
    >
      <button type="button" onClick={onClose}>
        Close
      </button>
      <img src={fit(photo, 390, 390)} alt="" width={390} height={390} />
      {photos.slice(20, 50).map((other) => (
        <img key={other.src} src={fit(other, 100, 100)} alt="" width={100} height={100} />
      ))}
    </div>
  )
}

function Page() {
  // Undefined means that no photo is open.
  const [open, setOpen] = useState<Photo>()
  return (
    <>
      {photos.slice(0, 12).map((photo, i) => (
        <button
          key={photo.src}
          type="button"
          aria-label={`Open photo ${i + 1}`}
          onClick={() => setOpen(photo)}
        >
          <img src={fit(photo, 150, 100)} alt="" width={150} height={100} />
        </button>
      ))}
      {open && <Viewer photo={open} onClose={() => setOpen(undefined)} />}
    </>
  )
}

const root = document.getElementById('root')
if (root) createRoot(root).render(<Page />)
