/*
 * Renders a single controlled text field, so each edit goes through React state before it stays.
 */
import { useState } from 'react'
import { createRoot } from 'react-dom/client'

function Page() {
  const [text, setText] = useState('')
  return <input aria-label="Text" value={text} onChange={({ target }) => setText(target.value)} />
}

const root = document.getElementById('root')
if (root) createRoot(root).render(<Page />)
