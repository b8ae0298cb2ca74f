import {useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import {getInAppUrls} from '@/config/remote/selectors';
import {selectUnitCrownsForCourse} from '@/curriculum/tiles/lessonCrowns';
import {ORLUNE_ONELINK_URL} from '@/platform/addresses';
import {canOpenUrl, openUrl} from '@/platform/system/links';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {selectLanguageState} from '@/store/slices/auth';
import {selectOrluneModal, updateOrluneModal} from '@/store/slices/localSettings';
import {profileProgressSelectors} from '@/store/slices/profileProgress';

/** Live lessons are offered once, to people who learn Thai in English and know the first unit. */
export function canOfferOrlune(state: RootState, unit: string): boolean {
  const {nativeLanguage, targetLanguage} = selectLanguageState(state);
  const {isShouldShow = true, numberOfShownTime = 0} = selectOrluneModal(state) ?? {};
  if (nativeLanguage !== 'en' || targetLanguage !== 'th') return false;
  if (!isShouldShow || numberOfShownTime > 0) return false;

  const laterUnits = new Set(selectCurrentCurriculumUnitIds(state).slice(1).map(Number));
  const crowns = selectUnitCrownsForCourse(
    profileProgressSelectors.selectUnitCrowns(state),
    nativeLanguage,
    targetLanguage,
  );
  return (
    laterUnits.has(Number(unit)) ||
    Object.entries(crowns).some(
      ([unitId, lessons]) =>
        laterUnits.has(Number(unitId)) &&
        Object.values(lessons ?? {}).some(earned => Number(earned) > 0),
    )
  );
}

type OrlunePromotionInput = {
  unit: string;
  isRegularLesson: boolean;
  /** Something more important is due. */
  isBlocked?: boolean;
};

export function useOrlunePromotion({
  unit,
  isRegularLesson,
  isBlocked = false,
}: OrlunePromotionInput) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const [isShown, setIsShown] = useState(false);
  const canOffer = useAppSelector(state => canOfferOrlune(state, unit));

  const dismiss = () => {
    setIsShown(false);
    const {numberOfShownTime = 0} = selectOrluneModal(store.getState()) ?? {};
    dispatch(updateOrluneModal(false, numberOfShownTime + 1));
    // The learner's other devices learn of it there.
    sdk?.profile.updateOrlunePromoShownAt().catch(BugTracker.notify);
  };
  const openInstallPage = async () => {
    const url = getInAppUrls(store.getState()).oneLinkOrluneURL || ORLUNE_ONELINK_URL;
    if (await canOpenUrl(url)) await openUrl(url);
    else BugTracker.notify(new Error('Orlune: OneLink can not be opened!'));
  };

  return {
    isEligible: canOffer && isRegularLesson && !isBlocked,
    isShown,
    setIsShown,
    onClose: dismiss,
    onRedeem() {
      dismiss();
      openInstallPage().catch(BugTracker.notify);
    },
  };
}
