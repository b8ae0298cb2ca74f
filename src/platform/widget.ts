import {requireOptionalNativeModule} from 'expo';
import type {Widget} from './types';

export type {Widget};

/** The home-screen widget's own module; null where the device has none. */
export const VantuWidget: Widget | null = requireOptionalNativeModule('VantuWidget');
