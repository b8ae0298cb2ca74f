import {isIOS} from '../platformConstant';

export {Modal} from 'react-native';

/** iPhones show windows one after the other and tell when one has gone. Android shows any at any time. */
export const doWindowsTakeTurns = isIOS;
