import type * as phone from './dialog'

export const showDialog: typeof phone.showDialog = (title, message, buttons) => {
  const dialog = document.createElement('dialog')
  const heading = document.createElement('h2')
  heading.textContent = title
  const text = document.createElement('p')
  text.textContent = message
  const choices = buttons.map(({ text, onPress }) => {
    const button = document.createElement('button')
    button.textContent = text
    button.addEventListener('click', () => {
      dialog.close()
      onPress?.()
    })
    return button
  })

  dialog.append(heading, text, ...choices)
  dialog.ariaLabel = title
  dialog.className = 'system-dialog' // its looks are in index.html
  dialog.addEventListener('close', () => dialog.remove())
  document.body.append(dialog)
  dialog.showModal()
}
