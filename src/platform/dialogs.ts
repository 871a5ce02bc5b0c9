import { Alert, ToastAndroid } from 'react-native';

export function showAlert(title: string, message?: string) {
  Alert.alert(title, message);
}

/** Android only: an iPhone has no toasts. Screens call `showToast`, which knows. */
export function toast(text: string) {
  ToastAndroid.show(text, ToastAndroid.SHORT);
}
