import {useRef, useState} from 'react';
import {Pressable, View} from 'react-native';
import {BugTracker} from '@/backend/errors/bugTracker';
import {ScreenNames} from '@/config/analytics/vocabulary';
import {type Frame, measureInWindow} from '@/platform/device/windowSize';
import {isIOS} from '@/platform/platformConstant';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {selectNativeLanguageData, selectTargetLanguageData} from '@/store/selectors/languages';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {AnchoredPopover} from '@/ui/sheets/AnchoredPopover';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {useSoundPlayer} from '../sounds/useSoundPlayer';
import {fetchWordByWordData, logTranslateWordEvent} from './fetchWordByWordData';
import type {WordByWordPopUpProps} from './WordByWordPopUp';
import {getWordByWordData} from './wordByWordData';
import {isSpokenWordPath} from './wordFiles';

/** The line is reported under this name wherever it stands. */
const SCREEN = ScreenNames.FLASHCARD_GAME_SCREEN;

/** A phone takes letters that the face lacks, such as Thai ones, from its own fonts by the weight. */
const KEYWORD = {fontFamily: 'NotoSans-Bold', fontWeight: '800'} as const;

type WordByWordPopOverProps = Omit<WordByWordPopUpProps, 'label'> & {
  text: string;
  sentence: string[];
  isDisable: boolean;
  /** Gets false when a request begins and true when it has ended: the line takes one at a time. */
  onSpinner: (isSettled: boolean) => void;
};

/** One word of a sentence. A tap speaks it and opens its translation, which is fetched only once. */
export function WordByWordPopOver({
  text,
  sentence,
  unit = '',
  lesson = '',
  variant = 'default',
  keyword,
  isReview = false,
  isDisable,
  onSpinner,
}: WordByWordPopOverProps) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const {play} = useSoundPlayer();
  const {blueLight, common, neutralsLight} = useTheme().colors;
  const view = useRef<View>(null);
  const [open, setOpen] = useState<{translation: string; anchor: Frame}>();
  const [isPressed, setPressed] = useState(false);
  const [isAsked, setAsked] = useState(false);

  const openTranslation = async (translation: string) => {
    if (view.current) setOpen({translation, anchor: await measureInWindow(view.current)});
  };

  const onWordPress = async () => {
    const state = store.getState();
    if (isIOS && !uiSelectors.selectIsInternetReachable(state)) {
      dispatch(uiActions.setIsShowOfflineLearningModal(true));
      return;
    }
    const targetLanguageCode = selectTargetLanguageData(state).langCode ?? '';
    const nativeLanguageCode = selectNativeLanguageData(state)?.langCode ?? '';
    const voiceSpeed = userPreferenceSelectors.selectVoiceSpeed(state);
    const stored = getWordByWordData(targetLanguageCode)(state)?.findLast(
      entry => entry.text === text.toLowerCase(),
    );
    if (stored && isSpokenWordPath(stored.synthesizedAudioPath, targetLanguageCode)) {
      void openTranslation(stored.translatedText);
      play(stored.synthesizedAudioPath, {voiceSpeed}).catch(BugTracker.notify);
      dispatch(logTranslateWordEvent(SCREEN, unit, lesson, targetLanguageCode, nativeLanguageCode));
      return;
    }
    onSpinner(false);
    setAsked(true);
    const request = {
      lessonID: lesson,
      nativeLanguageCode,
      screen: SCREEN,
      sentence: sentence.join('|'),
      targetLanguageCode,
      text,
      unitID: unit,
    };
    const setPopoverTextAndOpenModal = (translation: string) => {
      onSpinner(true);
      void openTranslation(translation);
    };
    // The answer takes its time, and by then the learner may be at the next step.
    const isStillWanted = () => view.current !== null;
    const sound = {voiceSpeed, isStillWanted};
    await dispatch(fetchWordByWordData(request, sound, setPopoverTextAndOpenModal));
    // Also when there was no answer, or none for this word.
    onSpinner(true);
    setAsked(false);
  };

  const colors = {
    default: common[700],
    selected: blueLight[700],
    success: undefined,
    error: undefined,
  };
  // An iPhone shows at once which word is meant.
  const isMarked = !!open || (isIOS && (isPressed || isAsked));
  const color = isMarked ? blueLight[700] : isReview ? common[700] : colors[variant];
  return (
    <Pressable
      ref={view}
      testID="WordByWordPopOver.Word"
      accessibilityRole="button"
      disabled={isDisable || !text}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      onPress={() => void onWordPress()}
    >
      <VUText
        variant={isReview ? 'body.md.default' : 'target.lg.default'}
        color={color}
        style={[{paddingRight: spacing.sm}, text === keyword && KEYWORD]}
      >
        {text}
      </VUText>
      <View
        style={{
          marginRight: 3,
          borderWidth: 0.5,
          borderStyle: 'dashed',
          borderColor: isMarked ? blueLight[700] : neutralsLight[400],
          borderBottomRightRadius: 8,
        }}
      />
      <AnchoredPopover
        testID="WordByWordPopOver.Translation"
        placement="below"
        distance={5}
        hasArrow={false}
        isVisible={!!open}
        anchor={open?.anchor}
        color={neutralsLight[200]}
        onClose={() => setOpen(undefined)}
      >
        <View
          style={{
            margin: 2,
            paddingHorizontal: 15,
            paddingVertical: spacing.sm,
            borderRadius: radius.base - 2,
            backgroundColor: neutralsLight[100],
          }}
        >
          <VUText variant="body.sm.default" color={neutralsLight[700]}>
            {open?.translation}
          </VUText>
        </View>
      </AnchoredPopover>
    </Pressable>
  );
}
