import {isIOS} from '@/platform/platformConstant';

export const defaultBorderRadius = isIOS ? 10 : 4;
export const appFontFamily = 'Poppins-Regular';
export const appBoldFontFamily = 'Poppins-Bold';
