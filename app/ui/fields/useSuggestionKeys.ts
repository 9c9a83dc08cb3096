import { useId, useState } from 'react'
import type { TextInputKeyPressEvent } from 'react-native'
import { walkSuggestions } from './walkSuggestions'

type Handlers<Item> = { onPick: (item: Item) => void; onClose: () => void }

/**
 * Lets the arrow keys of a field walk through the `Suggestions` under it. `active` is the item that the return key
 * means: the field's owner picks it.
 */
export function useSuggestionKeys<Item>(
  items: readonly Item[],
  { onPick, onClose }: Handlers<Item>,
) {
  const id = useId()
  const [choice, setChoice] = useState({ items, index: -1 })
  // New suggestions start without an active item.
  const index = choice.items === items ? choice.index : -1

  const handleKey = (event: TextInputKeyPressEvent) => {
    const { key } = event.nativeEvent
    const next = walkSuggestions(key, index, items.length)
    if (next !== undefined) setChoice({ items, index: next })
    else if (key === 'Escape' && items.length) onClose()
    else return
    event.preventDefault()
  }

  /** ARIA attributes for browsers, which the types of React Native don't have. */
  const combobox = {
    role: 'combobox',
    'aria-expanded': items.length > 0,
    'aria-controls': id,
    'aria-activedescendant': index < 0 ? undefined : `${id}${index}`,
  } as object

  return {
    active: items[index],
    field: { ...combobox, onKeyPress: handleKey },
    list: {
      id,
      active: index,
      onPick(picked: number) {
        const item = items[picked]
        if (item !== undefined) onPick(item)
      },
    },
  }
}
