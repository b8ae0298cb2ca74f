import {useAppSelector} from '@/store/hooks';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {lazyScreen} from '@/ui/navigation/lazyScreen';
import {AppContainer} from './AppContainer';

const AppContainerChina = lazyScreen(
  async () => (await import('./AppContainerChina')).AppContainerChina,
);

/** What fills the app: one container for the world, one for China. */
export function AppContainerImport() {
  return useAppSelector(getIsAppInChina) ? <AppContainerChina /> : <AppContainer />;
}
