import {Alert} from 'react-native';

/** A short message that the system draws above all windows. iPhones only have their alert for it. */
export function showToast(message: string, _duration: 'short' | 'long' = 'short'): void {
  Alert.alert('', message);
}
