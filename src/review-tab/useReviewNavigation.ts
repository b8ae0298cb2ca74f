import {type NavigationProp, useNavigation} from '@react-navigation/native';
import {getDownloadedUnits} from '@/content/selectors/unitContent';
import type {DownloadParams, HomeRoutes, ReviewRoutes} from '@/navigation/routeParams';
import {useAppStore} from '@/store/hooks';

/** From a screen of the review, its others can be opened by name. */
export const useReviewNavigation = () => useNavigation<NavigationProp<ReviewRoutes & HomeRoutes>>();

type UnitScene = 'dialogue-review-scene' | 'vocabulary-review-scene' | 'flash-card-review-scene';

/** Opens a scene about some units, after a download of those that are not on the device. */
export function useOpenUnitScene() {
  const navigation = useReviewNavigation();
  const {getState} = useAppStore();
  return (
    scene: UnitScene,
    units: readonly string[],
    params: DownloadParams,
    toDownload = params,
  ) => {
    const downloaded = getDownloadedUnits(getState());
    if (units.every(unit => downloaded.includes(unit))) navigation.navigate(scene, params);
    else navigation.navigate('download-screen', toDownload);
  };
}
