import { StyleSheet, View } from 'react-native'
import { trackEvent } from '../core/analytics/track'
import type { Id } from '../core/api'
import { useTranslation } from '../core/texts/translation'
import { getMediaLink } from '../core/webLinks'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import { getItems } from '../state/lists/listView'
import { getMediaById } from '../state/media/media'
import type { MediaRecord } from '../state/media/mediaRecord'
import { TextButton } from '../ui/buttons/TextButton'
import { PromptModal } from '../ui/modals/PromptModal'
import { PromptText } from '../ui/modals/PromptText'
import { units } from '../ui/theme/units'
import { useToggle } from '../ui/toggles/useToggle'
import { useSharing } from '../ui/useSharing'

/** Congratulates contributors on their first upload. It opens with the toggle "hasuploaded". */
export function CelebrateUpload({ id, media }: { id?: Id; media?: MediaRecord }) {
  const t = useTranslation()
  const { isOpen, onClose } = useToggle('hasuploaded')
  const { isCopied, shareLink } = useSharing()

  const handleShare = async (id: Id) => {
    const link = { url: getMediaLink(id, media), title: t('upload.celebrate.share_msg') }
    if (!(await shareLink(link))) return
    trackEvent({
      name: 'upload_firsttime_share',
      category: 'post_upload',
      action: 'share_first',
      label: id,
    })
  }
  return (
    <PromptModal coverScreen isOpen={isOpen && id !== undefined} onClose={onClose}>
      <PromptText
        icon="highFive"
        iconSize={120}
        title={t('upload.celebrate.title')}
        text={t(media?.pending ? 'upload.celebrate.info_review' : 'upload.celebrate.info')}
      />
      <View style={styles.buttons}>
        <TextButton
          variant="outline"
          label={t('upload.celebrate.dismiss')}
          wrapStyle={styles.button}
          style={styles.look}
          onPress={onClose}
        />
        {id !== undefined && media && (
          <TextButton
            variant="primary"
            label={t(isCopied ? 'download.action_copylink_done' : 'upload.celebrate.action')}
            icon={isCopied ? 'tick' : 'share'}
            wrapStyle={styles.button}
            style={styles.look}
            onPress={() => handleShare(id)}
          />
        )}
      </View>
    </PromptModal>
  )
}

/** The member's first upload, which comes last. The others of the same batch may be in the list already. */
export const connectLatestUpload = connect((state: AppState) => {
  const id = getItems(state, 'myMedia').at(-1)
  return { id, media: id === undefined ? undefined : getMediaById(state, id) }
})

export default connectLatestUpload(CelebrateUpload)

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: units.spacing },
  /** The longer word gets more room. */
  button: { flexGrow: 1 },
  look: { width: '100%', paddingHorizontal: units.spacing },
})
