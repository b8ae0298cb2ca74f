/** Phones recognise gestures only inside of this view. */
export {GestureHandlerRootView as GestureRoot} from 'react-native-gesture-handler';
