import {Alert} from 'react-native';
import type {AlertButton, AlertOptions} from '../types';

export type {AlertButton, AlertOptions};

/** The system's alert: a title, a message and up to three buttons ("OK" when none is given). */
export function showAlert(
  title: string,
  message = '',
  buttons?: AlertButton[],
  options?: AlertOptions,
): void {
  Alert.alert(title, message, buttons, options);
}
