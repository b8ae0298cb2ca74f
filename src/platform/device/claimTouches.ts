import type {RefCallback} from 'react';
import type {View} from 'react-native';

/** The `ref` of a view on which a moving finger never scrolls. A phone's gesture sees to that. */
export const claimTouches: RefCallback<View> = () => {};
