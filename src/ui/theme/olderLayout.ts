import {getWindowSize} from '@/platform/device/windowSize';
import {isIOS} from '@/platform/platformConstant';

// Measured once: the older components keep the size that they had when the app started.
const {width} = getWindowSize();

export const dupleButtonWidth = width / 3;
export const fullButtonWidth = width * 0.7;
export const isSmallScreen = width <= 375;
export const defaultBorderRadius = isIOS ? 10 : 4;
export const settingSceneBorderRadius = isIOS ? 10 : 20;
export const appFontFamily = 'Poppins-Regular';
export const appBoldFontFamily = 'Poppins-Bold';
