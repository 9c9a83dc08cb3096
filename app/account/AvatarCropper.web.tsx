import { useState } from 'react'
import Cropper from 'react-easy-crop'
import { StyleSheet, View } from 'react-native'
import { colors } from '../core/colors'
import { useBackPress } from '../core/navigation/focus'
import { useTranslation } from '../core/texts/translation'
import type { Square } from '../platform/avatar'
import { TextButton } from '../ui/buttons/TextButton'
import { SheetLayer } from '../ui/modals/SheetLayer'
import { units } from '../ui/theme/units'
import type * as phone from './AvatarCropper'

const MAX_ZOOM = 4

/** Covers the page until the user has moved the picture into a circle, or has cancelled. */
export function AvatarCropper({ picture, onDone }: phone.Cropping) {
  const t = useTranslation()
  const [place, setPlace] = useState({ x: 0, y: 0 })
  const [zoom, setZoom] = useState(1)
  const [square, setSquare] = useState<Square>()
  const cancel = () => onDone()
  useBackPress(cancel)

  return (
    <SheetLayer coverScreen isModal label={t('settings.avatar')} onBack={cancel}>
      <View style={styles.ground}>
        <Cropper
          image={picture.path}
          aspect={1}
          cropShape="round"
          showGrid={false}
          maxZoom={MAX_ZOOM}
          crop={place}
          zoom={zoom}
          onCropChange={setPlace}
          onZoomChange={setZoom}
          onCropComplete={(_, { x, y, width }) => setSquare({ x, y, side: width })}
        />
      </View>
      <View style={styles.bar}>
        <View style={styles.controls}>
          <input
            type="range"
            aria-label={t('settings.avatar_zoom')}
            min={1}
            max={MAX_ZOOM}
            step={0.01}
            value={zoom}
            style={{ accentColor: colors.primary, colorScheme: 'dark', width: '100%' }}
            onChange={({ target }) => setZoom(target.valueAsNumber)}
          />
          <View style={styles.actions}>
            <TextButton variant="darkGrey" label={t('common.cancel')} onPress={cancel} />
            <TextButton
              variant="primary"
              label={t('settings.avatar_select')}
              labelStyle={styles.capital}
              disabled={!square}
              onPress={() => onDone(square)}
            />
          </View>
        </View>
      </View>
    </SheetLayer>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.black },
  bar: {
    padding: 2 * units.spacing,
    paddingBottom: 2 * units.spacing + units.size.bottomInset,
    backgroundColor: colors.black,
  },
  controls: { alignSelf: 'center', width: '100%', maxWidth: 560, gap: 2 * units.spacing },
  actions: { flexDirection: 'row', justifyContent: 'space-between' },
  capital: { textTransform: 'capitalize' },
})
