import {BackHandler, DeviceEventEmitter} from 'react-native';
import type {BackListener, BackSubscription} from './backListener';

export function addBackListener(listener: BackListener): BackSubscription {
  return BackHandler.addEventListener('hardwareBackPress', listener);
}

/** Passes on a press that a modal window caught: the system shows such a press to that window alone. */
export function pressBack() {
  DeviceEventEmitter.emit('hardwareBackPress');
}
