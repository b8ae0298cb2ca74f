import {ToastAndroid} from 'react-native';

export function showToast(message: string, duration: 'short' | 'long' = 'short'): void {
  ToastAndroid.show(message, duration === 'long' ? ToastAndroid.LONG : ToastAndroid.SHORT);
}
