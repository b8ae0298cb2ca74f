import {ImageAssets} from '@/images/imageAssets';
import {FloatIcon} from '@/ui/buttons/FloatIcon';
import {useLoadedWhen} from '@/ui/useLoadedWhen';
import {useOnboardingChecklistFloat} from './useOnboardingChecklistFloat';

const loadSheets = () => import('./ChecklistSheets');

/** The way to a new learner's first tasks, above the course path. */
export function OnboardingChecklistFloat() {
  const checklist = useOnboardingChecklistFloat();
  const {isVisible, isModalOpen} = checklist;
  const sheets = useLoadedWhen(isModalOpen, loadSheets);
  if (!isVisible) return null;
  return (
    <>
      <FloatIcon
        testID="OnboardingChecklistFloat"
        source={ImageAssets.IC_CHECKMARK_BADGE}
        badgeText={checklist.badgeText}
        isShowBadge
        onPress={checklist.openModal}
      />
      {sheets ? <sheets.ChecklistSheets {...checklist} /> : null}
    </>
  );
}
