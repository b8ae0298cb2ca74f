import {useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import {ScrollView, View} from 'react-native';
import {BottomNavAnswerFeedback} from '@/exercise/answers/BottomNavAnswerFeedback';
import type {ConversationGameProps as LessonProps} from '@/exercise/contract';
import {playGameAnswerSound} from '@/exercise/sounds/playFile';
import {ImageAssets} from '@/images/imageAssets';
import {SENTENCE_ID} from '@/lib/constants';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {useIsInFront} from '@/ui/navigation/useIsInFront';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {useRenderSpan} from '../useRenderSpan';
import {ConversationGameOption} from './ConversationGameOption';
import {ConversationHeader} from './ConversationHeader';
import {ConversationRepeatButton} from './ConversationRepeatButton';
import {
  applyBubble,
  constructWordsRemoval,
  type DialogueVerdict,
  getHiddenText,
  getNextLine,
  judgeDialogue,
  type Placement,
} from './dialogueRules';
import {GamesConversation} from './GamesConversation';
import {useDialogueData, useDialogueTitle, useIsTranscriptShown} from './useDialogueData';
import {useDialoguePlayback} from './useDialoguePlayback';

const VERDICT_TITLES = {
  success: 'dialog_game_txt_great_job',
  warning: 'dialog_game_txt_almost_there',
  error: 'txt_better_luck',
} as const satisfies Record<DialogueVerdict, string>;

/** A lesson binds its own actions; a review shows the dialogue alone. */
export type ConversationGameProps = Pick<LessonProps, 'mode'> & {
  currentGameData: Pick<LessonProps['currentGameData'], 'unit' | 'lesson'>;
} & Partial<Omit<LessonProps, 'mode' | 'currentGameData'>> & {
    /** Whether the dialogue plays; a review switches it. */
    isAnimationAndAutoPlayed?: boolean;
    /** Hears `false` when the dialogue has come to its end. */
    setIsPlayingDialogue?: (isPlaying: boolean) => void;
    customTopTextLabel?: string;
    isReviewScene?: boolean;
    isReviewUniqueCourse?: boolean;
  };

/** The lesson's dialogue as a chat: first to listen to, then with words to fill in. */
export function ConversationGame({
  currentGameData: {unit, lesson},
  mode,
  ref,
  hasTipMessage = false,
  isAnimationAndAutoPlayed = true,
  isTranslationEnabled = true,
  setIsTranslationEnabled,
  onFinish,
  setIsCorrectAnswer,
  onAnswer,
  onDeleteAnswer,
  onFlagIconPress,
  onPressContinueButton,
  isAnswerChecked = false,
  onGoBack,
  setIsPlayingDialogue,
  customTopTextLabel,
  isReviewScene = false,
  isReviewUniqueCourse = false,
}: ConversationGameProps) {
  useRenderSpan('ConversationGame');
  const dispatch = useAppDispatch();
  const text = useText();
  const {neutralsLight} = useTheme().colors;
  const isTest = mode !== GAME_TYPES.ANIMATION;
  const isInUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const isEffectEnabled = useAppSelector(userPreferenceSelectors.selectIsEffectEnabled);
  const isTranscript = useIsTranscriptShown();
  const dialogue = {
    unit,
    lesson,
    isUniqueCourse: isReviewScene ? isReviewUniqueCourse : isInUniqueCourse,
  };
  const {lines, options, soundOf} = useDialogueData(dialogue, isTranscript);
  const {formality, title} = useDialogueTitle(dialogue);
  const playback = useDialoguePlayback(soundOf, lines.length, !isTest && !isReviewScene);
  const {isLineSounding, playLine} = playback;

  const [placement, setPlacement] = useState<Placement>(() => new Map());
  const [verdict, setVerdict] = useState<DialogueVerdict | null>(null);
  const isAnswered = verdict !== null || placement.size === options.length;
  const nextLine = isTest ? getNextLine(lines, placement) : lines[playback.shownLines - 1];

  const chat = useRef<ScrollView>(null);
  // No `Map`: with its methods the compiler would draw all lines anew each time.
  const rowTops = useRef<number[]>([]);

  const play = async (start: number) => {
    if (await playback.playFrom(start)) setIsPlayingDialogue?.(false);
  };
  const start = useEffectEvent(() => {
    if (isTest || hasTipMessage) return;
    const line = playback.resumeAt();
    void play(isReviewScene && line === lines.length ? 0 : line);
    return playback.stop;
  });
  // Below a screen that a link has opened it would talk into what is heard there.
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isAnimationAndAutoPlayed && isInFront) return start();
  }, [isAnimationAndAutoPlayed, isInFront]);

  const tellAnswered = useEffectEvent(() => onAnswer?.());
  useEffect(() => {
    if (isTest && isAnswered) tellAnswered();
  }, [isTest, isAnswered]);

  useImperativeHandle(ref, () => ({
    onContinueHandler() {
      if (!isTest) playback.stop();
      if (!isTest || verdict) {
        onFinish?.(true);
        return;
      }
      if (!isAnswered) return;
      const judged = judgeDialogue(lines, placement, isTranscript);
      const isCorrect = judged === 'success';
      playGameAnswerSound(isCorrect, isEffectEnabled);
      setVerdict(judged);
      if (!isCorrect) onFinish?.(false);
      setIsCorrectAnswer?.(isCorrect, null, {formality, isCorrect, title});
    },
    onErrorIconPress() {
      const id = lines.map(line => line.id);
      dispatch(uiActions.updateErrorReportPhrases([{id, name: SENTENCE_ID}]));
    },
    onStartHandler: () => void play(0),
    onOptionalButtonHandler() {
      if (!isTest) onFinish?.(true);
      else if (isAnswerChecked) onGoBack?.();
    },
  }));

  const hearLine = (index: number) => {
    if (!isLineSounding) void playLine(index);
  };
  const takeBack = (index: number) => {
    const line = lines[index];
    if (!line || verdict) return;
    setPlacement(latest => constructWordsRemoval(line, latest));
    onDeleteAnswer?.();
  };

  return (
    <View testID="DialogueGame" style={{flex: 1}}>
      <ConversationHeader
        labels={{
          listenText: text('txt_listen_conversation'),
          playText: text('txt_dialog_game_instruction'),
          formalityTitle: formality,
        }}
        isModeAnimation={!isTest}
        customTopTextLabel={customTopTextLabel}
        isTranslationEnabled={isTranslationEnabled}
        setIsTranslationEnabled={setIsTranslationEnabled}
        onFinishCurrentGame={() => {
          playGameAnswerSound(true, isEffectEnabled);
          setVerdict('error');
        }}
        customStyle={{paddingHorizontal: spacing.md, paddingBottom: spacing.sm}}
      />
      <ScrollView
        ref={chat}
        showsVerticalScrollIndicator={false}
        style={{flex: 1}}
        contentContainerStyle={{paddingHorizontal: spacing.md, paddingBottom: spacing.md}}
        onContentSizeChange={() => {
          if (!isTest && isAnimationAndAutoPlayed) chat.current?.scrollToEnd({animated: true});
        }}
      >
        {lines.slice(0, playback.shownLines).map(line => {
          const option = placement.get(line);
          const isNext = line === nextLine;
          return (
            <View
              key={line.id}
              onLayout={({nativeEvent}) => {
                rowTops.current[line.index] = nativeEvent.layout.y;
              }}
            >
              <GamesConversation
                index={line.index}
                isLeftConversation={line.speaker === 1}
                profileImage={ImageAssets[line.isFemale ? 'DIALOG_GLOBE' : 'DIALOG_VANTU']}
                onPress={hearLine}
                message={(isTest && isTranscript ? line.transcript : line.original) ?? ''}
                isRomanizedMessage={isTest && isTranscript}
                transcript={!isTest && isTranscript ? line.transcript : undefined}
                translation={line.translation}
                isTranslationOn={isTranslationEnabled}
                isTranslationEmphasized={isNext && !playback.isLessonEnd}
                currentHighlight={isNext}
                hiddenWord={isTest && line.isActive ? getHiddenText(line, isTranscript) : ''}
                selectedWord={option && getHiddenText(option, isTranscript)}
                isShowResults={verdict !== null}
                onPlaceholderPress={takeBack}
              />
            </View>
          );
        })}
        {playback.isLessonEnd ? (
          <ConversationRepeatButton
            source={ImageAssets.BUTTON_REPEAT}
            onPress={() => void play(0)}
          />
        ) : null}
      </ScrollView>
      {isTest ? (
        <View
          style={{
            paddingHorizontal: spacing.md,
            borderTopWidth: 1,
            borderTopColor: neutralsLight[100],
          }}
        >
          <ConversationGameOption
            testID="ConversationGameOption"
            isTranscriptOn={isTranscript}
            hiddenWords={options.map(option => ({
              key: option.index,
              word: getHiddenText(option, isTranscript) || getHiddenText(option, !isTranscript),
              hasBeenSelected: verdict !== null || [...placement.values()].includes(option),
            }))}
            onAddWord={place => {
              const option = options[place];
              if (!option || !nextLine) return;
              chat.current?.scrollTo({y: rowTops.current[nextLine.index]});
              setPlacement(applyBubble(option, lines, placement));
            }}
          />
        </View>
      ) : null}
      {verdict ? (
        <BottomNavAnswerFeedback
          isConversationGame
          variant={verdict}
          title={text(VERDICT_TITLES[verdict])}
          onInfoIconPress={onFlagIconPress}
          onPressContinueButton={onPressContinueButton}
        />
      ) : null}
    </View>
  );
}
