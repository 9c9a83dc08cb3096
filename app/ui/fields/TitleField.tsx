import { useState } from 'react'
import { InputField } from './InputField'

type Props = {
  /** The id of the upload. */
  id: string | number
  title?: string | null
  /** Called at each change, with null for no title. */
  changeTitle?: (title: string | null) => void
  placeholder?: string
  onBlur?: () => void
}

/** The title of an upload. */
export const TitleField = (props: Props) => <Field key={props.id} {...props} />

function Field({ title, changeTitle, placeholder, onBlur }: Props) {
  /** What is being typed: the stored title may come late, and must not undo it. */
  const [typed, setTyped] = useState<string | null>(null)

  const handleChange = (text: string) => {
    setTyped(text)
    changeTitle?.(text || null)
  }
  const handleBlur = () => {
    setTyped(null)
    onBlur?.()
  }
  return (
    <InputField
      name="upload-title"
      placeholder={placeholder}
      value={typed ?? title}
      onChange={handleChange}
      onBlur={handleBlur}
    />
  )
}
