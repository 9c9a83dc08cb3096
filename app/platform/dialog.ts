import { Alert } from 'react-native'

export type DialogButton = { text: string; style?: 'cancel'; onPress?: () => void }

/** The system's own dialog. It stays until a button is pressed. */
export const showDialog = (title: string, message: string, buttons: readonly DialogButton[]) =>
  Alert.alert(title, message, [...buttons], { cancelable: false })
