import type {ComponentType} from 'react';

/** Only the browser has the gallery. */
export const chooseRoot = (App: ComponentType): ComponentType => App;
