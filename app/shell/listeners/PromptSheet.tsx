import { type ComponentProps, type ComponentType, useEffect, useEffectEvent, useState } from 'react'
import { Platform } from 'react-native'
import type { ModalView } from '../../ui/modals/ModalView'

type Props = ComponentProps<typeof ModalView>

/** A lazy `ModalView`: its code comes when it first opens, since the start of the app does without it. */
export function PromptSheet(props: Props) {
  const { isOpen } = props
  const [Sheet, setSheet] = useState<ComponentType<Props>>()
  const handleFailure = useEffectEvent(() => props.onClose?.())

  useEffect(() => {
    if (!isOpen) return
    const code = import('../../ui/modals/ModalView')
    code.then(({ ModalView }) => setSheet(() => ModalView)).catch(() => handleFailure())
  }, [isOpen])
  // In a window of its own, it gets Android's back key. Otherwise a sheet that opened later, beneath it, would close.
  return Sheet ? <Sheet coverScreen={Platform.OS === 'android'} {...props} /> : null
}
