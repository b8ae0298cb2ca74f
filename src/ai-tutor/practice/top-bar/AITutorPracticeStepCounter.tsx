/*
 * Shows the running step out of the total, and swaps it for a check mark for one second whenever
 * the number of done steps grows. The change is noticed during rendering by comparing with the
 * count last seen, and an effect ends the flash.
 */
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {countDone, getShownStep} from './steps';

const FLASH_MS = 1000;

type AITutorPracticeStepCounterProps = {stepsDone: readonly boolean[]; isCompleted?: boolean};

/** The running step of all; a check mark for a moment when one is done. */
export function AITutorPracticeStepCounter({
  stepsDone,
  isCompleted = false,
}: AITutorPracticeStepCounterProps) {
  const {common, secondary, success} = useTheme().colors;
  const done = countDone(stepsDone);
  // Starts with the present count as seen, so steps that were done before mounting don't flash.
  const [{seen, isFlashing}, setFlash] = useState({seen: done, isFlashing: false});
  // Setting state while rendering makes React render again before showing anything. It settles
  // because seen then equals done. From 1 to 2 flashes; from 2 to 0 only updates seen.
  if (done !== seen) setFlash({seen: done, isFlashing: done > seen});
  // Another step done during a flash changes seen, which restarts the timer and gives a full
  // second again.
  useEffect(() => {
    if (!isFlashing) return;
    const timer = setTimeout(() => setFlash({seen, isFlashing: false}), FLASH_MS);
    return () => clearTimeout(timer);
  }, [seen, isFlashing]);

  // Once completed, the count is no longer hidden by a flash.
  const hasJustAdvanced = isFlashing && !isCompleted;
  // A practice completed with a step left undone shows its count without the check mark.
  const isAllDone = isCompleted && done === stepsDone.length;
  return (
    <View
      testID="AITutorPracticeStepCounter"
      style={{flexDirection: 'row', alignItems: 'center', gap: spacing.xs}}
    >
      {hasJustAdvanced || isAllDone ? (
        <ImageBase
          source={ImageAssets.ICON_CHECK_MARK}
          alt="step done"
          tintColor={success[550]}
          style={{width: icon.md, height: icon.md}}
        />
      ) : null}
      {hasJustAdvanced ? null : (
        <VUText variant="label.md" color={common[550]}>
          {`${getShownStep(stepsDone, isCompleted)}/${stepsDone.length}`}
        </VUText>
      )}
      <ImageBase
        source={ImageAssets.IC_CHEVRON_DOWN}
        alt="steps"
        tintColor={secondary[500]}
        style={{width: icon.sm, height: icon.sm}}
      />
    </View>
  );
}
