/*
 * Shows how far the scene has come in a bottom sheet: a bar with a count on top, then one numbered
 * row for each step. The bar and the count use the same helpers as the top bar, so both places
 * agree. Rows come from the step texts, while their state is read from stepsDone at the same
 * index, so the two lists must have the same order.
 */
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ProgressBar} from '@/ui/feedback/ProgressBar';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {getDonePercentage, getShownStep} from '../top-bar/steps';

type AITutorPracticeProgressSheetProps = {
  isOpen: boolean;
  onClose: () => void;
  /**
   * The texts to list; an empty list leaves just the title, the bar with its count and the close
   * button.
   */
  steps: readonly string[];
  /**
   * Its length is the total in the count, whatever the number of texts.
   */
  stepsDone: readonly boolean[];
  /**
   * Given apart from stepsDone, since a practice can be completed while a step is still false.
   */
  isCompleted: boolean;
};

/** The steps of the scene, one under the other. */
export function AITutorPracticeProgressSheet({
  isOpen,
  onClose,
  steps,
  stepsDone,
  isCompleted,
}: AITutorPracticeProgressSheetProps) {
  const text = useText();
  const {blueLight, common, neutralsLight, success} = useTheme().colors;
  // The first step not yet done is the running one. With [true, false, true] that is index 1,
  // although a later step is done. It is -1, so that no row stands out, when the practice is
  // completed or when indexOf finds no false.
  const running = isCompleted ? -1 : stepsDone.indexOf(false);
  return (
    <VUBottomSheet
      testID="AITutorPracticeProgressSheet"
      isOpen={isOpen}
      onClose={onClose}
      contentStyle={{gap: spacing.md, paddingHorizontal: spacing.lg, paddingTop: spacing.sm}}
    >
      <VUText variant="title.sm" color={common[700]}>
        {text('txt_conversation_progress')}
      </VUText>
      <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.base}}>
        <ProgressBar
          testID="AITutorPracticeProgressSheet.Bar"
          completedPercentage={getDonePercentage(stepsDone)}
          colorBar={blueLight[500]}
          customMainContainerStyle={{flex: 1}}
        />
        <VUText testID="AITutorPracticeProgressSheet.Count" variant="label.md" color={common[550]}>
          {`${getShownStep(stepsDone, isCompleted)}/${stepsDone.length}`}
        </VUText>
      </View>
      {steps.map((step, index) => {
        // Counts from 1 like the number on the row, and doubles as the React key, so two steps
        // with the same text don't clash.
        const testID = `AITutorPracticeProgressSheet.Step.${index + 1}`;
        // Undefined when stepsDone is shorter than steps, which shows the step as not done.
        const isDone = stepsDone[index];
        // Shared by the number and the text of a row so that they match. The const assertion keeps
        // the variant names as literal types instead of widening them to string.
        const look = {
          variant: index === running ? 'label.md' : 'body.md.default',
          color: isDone ? neutralsLight[500] : common[700],
        } as const;
        // With [true, false, false] the first row is grey with a check mark, the second has the
        // label style, and the third is plain.
        return (
          <View
            key={testID}
            testID={testID}
            style={{flexDirection: 'row', alignItems: 'flex-start', gap: spacing.base}}
          >
            <VUText {...look}>{index + 1}</VUText>
            <VUText {...look} style={{flex: 1}}>
              {step}
            </VUText>
            {isDone ? (
              <ImageBase
                testID={`${testID}.Check`}
                source={ImageAssets.ICON_CHECK_MARK}
                alt="step done"
                tintColor={success[550]}
                style={{width: icon.md, height: icon.md}}
              />
            ) : null}
          </View>
        );
      })}
      <ButtonLarge variant="default" testID="AITutorPracticeProgressSheet.Close" onPress={onClose}>
        {text('btn_close')}
      </ButtonLarge>
    </VUBottomSheet>
  );
}
