import {createNavigationContainerRef} from '@react-navigation/native';
import type {RootRoutes} from './routeParams';

/** The one navigation container, for what stands outside every screen. */
export const navigationRef = createNavigationContainerRef<RootRoutes>();
