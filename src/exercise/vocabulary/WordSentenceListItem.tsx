import {useState} from 'react';
import {View} from 'react-native';
import {BugTracker} from '@/backend/errors/bugTracker';
import {ScreenNames} from '@/config/analytics/vocabulary';
import {useAppSelector} from '@/store/hooks';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import type {DialogueAnswer, GameAnswer} from '../contract';
import {useSoundPlayer} from '../sounds/useSoundPlayer';
import {ListVocabularyReview, type VocabularyRowOverrides} from './ListVocabularyReview';
import {SaveFavoriteWordsStar} from './SaveFavoriteWordsStar';

const NO_WORD = {name: '', transcript: '', translate: '', wordId: ''};
const NO_SENTENCE = {name: '', transcript: '', translate: '', sentenceId: ''};

type WordSentenceListItemProps = {
  answer?: GameAnswer;
  /** Where the word is saved. */
  unit?: string;
  lesson?: string;
  isShowOnlyWords?: boolean;
  /** Shows the dialogue's answer in place of the word. */
  isConversation?: boolean;
  dialogueAnswer?: DialogueAnswer;
  /** In a review the word was saved before, or not: no star. */
  isReviewTabGame?: boolean;
  isHideTypeIcon?: boolean;
  overrides?: VocabularyRowOverrides;
};

/** What one answer taught: the word, its sentence and a star to save it. */
export function WordSentenceListItem({
  answer,
  unit,
  lesson,
  isShowOnlyWords = false,
  isConversation = false,
  dialogueAnswer,
  isReviewTabGame = false,
  isHideTypeIcon,
  overrides,
}: WordSentenceListItemProps) {
  const {neutralsLight} = useTheme().colors;
  const {play} = useSoundPlayer();
  const voiceSpeed = useAppSelector(userPreferenceSelectors.selectVoiceSpeed);
  const [playingId, setPlayingId] = useState('');
  const word = answer?.word ?? NO_WORD;
  const sentence = answer?.sentence ?? NO_SENTENCE;
  const {wordId} = word;
  const {sentenceId} = sentence;

  const playSound = async (id: string) => {
    setPlayingId(id);
    try {
      await play(id, {isUnitSound: true, voiceSpeed});
    } catch (error) {
      BugTracker.notify(error);
    }
    // Another row may be playing by now.
    setPlayingId(playing => (playing === id ? '' : playing));
  };
  const rowOf = (id: string) => ({
    variant: id && playingId === id ? ('selected' as const) : ('default' as const),
    onPress: () => void playSound(id),
    isHideTypeIcon,
    overrides,
  });

  return (
    <View
      style={{
        flexDirection: 'row',
        padding: spacing.md,
        borderBottomWidth: 1,
        borderBottomColor: neutralsLight[200],
      }}
    >
      <View style={{flex: 1}}>
        {isConversation ? (
          <ListVocabularyReview
            {...rowOf(wordId)}
            isWord
            isConversation
            name={dialogueAnswer?.title ?? ''}
            original={dialogueAnswer?.title ?? ''}
            transcript={dialogueAnswer?.formality}
          />
        ) : (
          <ListVocabularyReview {...rowOf(wordId)} isWord {...word} original={word.name} />
        )}
        {isShowOnlyWords ? null : (
          <ListVocabularyReview {...rowOf(sentenceId)} {...sentence} original={sentence.name} />
        )}
      </View>
      {isReviewTabGame ? null : (
        <View style={{paddingLeft: spacing.xxl}}>
          <SaveFavoriteWordsStar
            wordId={wordId}
            unit={unit}
            lesson={lesson}
            isDisabled={isConversation}
            source={ScreenNames.LESSON_REVIEW}
            assets={{
              one: {
                name: wordId,
                original: word.name,
                transcript: word.transcript,
                translated: word.translate,
              },
              two: {
                name: sentenceId,
                original: sentence.name,
                transcript: sentence.transcript,
                translated: sentence.translate,
              },
            }}
            soundFiles={{soundFileOne: wordId, soundFileTwo: sentenceId}}
          />
        </View>
      )}
    </View>
  );
}
