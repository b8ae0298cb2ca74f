/** Whether the device was set to show less motion when the app started. */
export {useReducedMotion} from 'react-native-reanimated';
