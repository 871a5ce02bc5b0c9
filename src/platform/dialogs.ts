import { Alert, ToastAndroid } from 'react-native';

export type AlertButton = { text: string; onPress?: () => void };

export function showAlert(title: string, message?: string, button?: AlertButton) {
  Alert.alert(title, message, button && [button]);
}

/** Android only: an iPhone has no toasts. Screens call `showToast`, which knows. */
export function toast(text: string) {
  ToastAndroid.show(text, ToastAndroid.SHORT);
}
