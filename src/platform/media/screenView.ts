import {createRef} from 'react';
import type {View} from 'react-native';

/** Holds all screens of the app; sheets and other windows lie outside. */
export const screenView = createRef<View>();
