import {useState} from 'react';
import {getFilteredUnitSentences} from '@/content/game-content/lessonItems';
import {selectNativeDialogHeader} from '@/content/selectors/uniqueCourse';
import {
  selectSpecificNativeDialogues,
  selectSpecificTargetDialogues,
} from '@/content/selectors/unitContent';
import {shuffle} from '@/lib/lists';
import {padToTwoDigits} from '@/lib/unitIds';
import {useAppSelector, useAppStore} from '@/store/hooks';
import {selectUniqueCourseLabels} from '@/store/selectors/labels';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {selectNativeLanguage, selectTargetLanguage} from '@/store/slices/auth';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {getDialogueAssetName, prepareDialogue} from './dialogueRules';

type Dialogue = {unit: string; lesson: string; isUniqueCourse: boolean};

/** The languages' dialogue texts that show how the words sound, when the learner wants them. */
export function useIsTranscriptShown(): boolean {
  const {hasTranscript} = useAppSelector(selectTargetLanguageData);
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);
  return isTranscriptOn && !!hasTranscript;
}

/** The lesson's dialogue, as it is when the step begins. */
export function useDialogueData({unit, lesson, isUniqueCourse}: Dialogue, isTranscript: boolean) {
  const store = useAppStore();
  const [dialogue] = useState(() => {
    const state = store.getState();
    const native = selectNativeLanguage(state);
    const target = selectTargetLanguage(state);
    const lines = prepareDialogue(
      getFilteredUnitSentences(selectSpecificTargetDialogues(state, unit, isUniqueCourse), lesson),
      getFilteredUnitSentences(selectSpecificNativeDialogues(state, unit, isUniqueCourse), lesson),
      isTranscript,
    );
    return {
      lines,
      /** The lines that hide a word, in the order of the word bank. */
      options: shuffle(lines.filter(({isActive}) => isActive)),
      soundOf: (index: number) =>
        getDialogueAssetName(native, target, unit, lesson, index, isUniqueCourse),
    };
  });
  return dialogue;
}

/** Where the dialogue takes place, and its tone. */
export function useDialogueTitle({unit, lesson, isUniqueCourse}: Dialogue) {
  const text = useText();
  const native = useAppSelector(selectNativeLanguage);
  const target = useAppSelector(selectTargetLanguage);
  const headers = useAppSelector(state => selectNativeDialogHeader(state, isUniqueCourse));
  const [course] = useAppSelector(selectUniqueCourseLabels);
  const pair = isUniqueCourse ? native + target : '';
  const header = headers[`h${pair}${unit}${padToTwoDigits(lesson)}`];
  return {
    formality: text(
      header?.formality ? 'dialogue_title_formality_formal' : 'dialogue_title_formality_informal',
    ),
    title: (isUniqueCourse ? course?.level : header?.place && text(header.place as LabelKey)) ?? '',
  };
}
