/** Browsers need no such view, and the first page no library for gestures. */
export {View as GestureRoot} from 'react-native';
