/*
 * Asks one survey question and lets the learner go on once an answer is marked. The choice itself
 * belongs to the parent; kept here is just whether the mark has been taken away. A tap updates
 * both, and the button reports the marked answer to analytics before it moves on.
 */
import {useState} from 'react';
import {updateUserProperties} from '@/config/analytics/logEvent';
import type {AITutorLearningPreference} from '@/store/slices/aiTutor';
import {ListOptionCommon} from '@/ui/lists/ListOptionCommon';
import {TopAppBarContextContent} from '@/ui/navigation/TopAppBarContextContent';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {OnboardingPage} from './OnboardingPage';

type Choice = {id: AITutorLearningPreference; label: LabelKey};

const CHOICES: readonly Choice[] = [
  {id: 'speaking', label: 'txt_ai_tutor_onboarding_q1a1'},
  {id: 'reading', label: 'txt_ai_tutor_onboarding_q1a2'},
  {id: 'listening', label: 'txt_ai_tutor_onboarding_q1a3'},
  {id: 'mixed', label: 'txt_ai_tutor_onboarding_q1a4'},
];

/** Asks how the learner learns best. */
export function AITutorOnboardingPreference({
  selectedPreference,
  onPreferenceSelect,
  onContinue,
  onBack,
}: {
  selectedPreference: AITutorLearningPreference;
  onPreferenceSelect: (id: AITutorLearningPreference) => void;
  onContinue: () => void;
  onBack: () => void;
}) {
  const text = useText();
  // A second tap takes the mark away, and the learner has to choose again.
  const [isCleared, setIsCleared] = useState(false);
  // The parent's value cannot be null, so the missing mark is laid over it here. The flag is
  // local: on a new mount the parent's choice is marked again.
  const selected = isCleared ? null : selectedPreference;

  return (
    <OnboardingPage
      testID="AITutorOnboardingPreference"
      onBack={onBack}
      button={{
        text: text('btn_continue'),
        testID: 'ai-tutor-preference-continue-button',
        disabled: !selected,
        onPress() {
          // Sent on the button and not on a tap, so answers tried and changed are not reported.
          // The button is disabled without a mark, which keeps null out.
          updateUserProperties({ai_tutor_learn_best_by: selected});
          onContinue();
        },
      }}
    >
      <PreferenceList
        question={text('txt_ai_tutor_onboarding_q1')}
        items={CHOICES}
        selectedItem={selected}
        handleChooseChoice={id => {
          // With 'reading' marked, a tap on it clears the mark, and the parent is still given
          // 'reading'. The next tap compares 'reading' with null and marks it again.
          setIsCleared(id === selected);
          onPreferenceSelect(id);
        }}
      />
    </OnboardingPage>
  );
}

/**
 * Keeps no choice of its own: the mark follows `selectedItem`, and null leaves all options
 * unmarked. The question becomes the title of the top bar, not a line in the list.
 */
export function PreferenceList({
  question,
  items,
  selectedItem,
  handleChooseChoice,
}: {
  question: string;
  items: readonly Choice[];
  selectedItem: AITutorLearningPreference | null;
  handleChooseChoice: (id: AITutorLearningPreference) => void;
}) {
  const text = useText();
  return (
    <>
      <TopAppBarContextContent title={{text: question}} />
      {items.map(({id, label}) => (
        <ListOptionCommon
          key={id}
          testID={`AITutorOnboardingPreference.${id}`}
          title={text(label)}
          isShowLeading={false}
          source="survey"
          isSelected={id === selectedItem}
          itemInfo={id}
          onSelect={handleChooseChoice}
        />
      ))}
    </>
  );
}
