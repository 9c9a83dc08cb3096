import { Camera, CameraView } from 'expo-camera'
import { StyleSheet } from 'react-native'

/** `missing`: the device has no camera, or it doesn't start. */
export type CameraAccess = 'granted' | 'refused' | 'missing'

/** Phones ask people once; after that only the phone's own settings help. */
export const canAskAgain: boolean = false

/** Asks for permission to use the camera, unless people have answered before. */
export async function askForCamera(): Promise<CameraAccess> {
  const { granted } = await Camera.requestCameraPermissionsAsync()
  return granted ? 'granted' : 'refused'
}

type QrCameraProps = {
  /** Called again and again while a code is in view. */
  onRead: (text: string) => void
  onFail: (access: CameraAccess) => void
}

/** The picture of the camera, as large as its parent. The camera runs while this is mounted. */
export const QrCamera = ({ onRead, onFail }: QrCameraProps) => (
  <CameraView
    mute
    facing="back"
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    style={StyleSheet.absoluteFill}
    onBarcodeScanned={({ data }) => onRead(data)}
    onMountError={() => onFail('missing')}
  />
)
