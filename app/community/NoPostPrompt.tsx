import { useTranslation } from '../core/texts/translation'
import { TextButton } from '../ui/buttons/TextButton'
import { PromptModal } from '../ui/modals/PromptModal'
import { PromptText } from '../ui/modals/PromptText'
import { useToggle } from '../ui/toggles/useToggle'

/** Tells people who may not post yet that their community decides it. It opens with the toggle "noPostCTA". */
export function NoPostPrompt() {
  const t = useTranslation()
  const { isOpen, onClose } = useToggle('noPostCTA')
  return (
    <PromptModal isOpen={isOpen} onClose={onClose}>
      <PromptText
        title={t('posts.create.no_posting.title')}
        text={t('posts.create.no_posting.info')}
      />
      <TextButton fullWidth variant="outline" label={t('common.close')} onPress={onClose} />
    </PromptModal>
  )
}
