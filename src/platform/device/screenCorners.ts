import {getCornerRadiusSync} from 'expo-screen-corner-radius';

/** How round the corners of the display are; 0 when it doesn't say. */
export const getScreenCornerRadius = (): number => getCornerRadiusSync() ?? 0;
