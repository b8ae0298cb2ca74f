import {View} from 'react-native';
import type {CurrentGameData, SoundPlaying} from '@/exercise/contract';
import {useAppSelector} from '@/store/hooks';
import type {FavoriteWord} from '@/store/slices/saveToFavorite';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {spacing} from '@/ui/theme/tokens';
import {FlashCardGameLayout} from './FlashCardGameLayout';
import {GameScrollView} from './GameScrollView';
import type {FlashcardData} from './useFlashcardData';
import type {PlayFlashcardSound} from './useFlashcardSounds';
import {WordCellsAudio} from './WordCellsAudio';

type FlashcardGameBodyProps = {
  card: FlashcardData;
  currentGameData: Pick<CurrentGameData, 'unit' | 'lesson'>;
  isUniqueCourse: boolean;
  soundPlaying: SoundPlaying;
  playSound: PlayFlashcardSound;
  playAllSounds: () => Promise<void>;
  onFlagIconPress?: () => void;
  onSkip: () => void;
  isVocabularyReviewTab: boolean;
  isFlashCardFlip: boolean;
  isSavedWord: boolean;
};

/** The card as a lesson or as a list shows it. */
export function FlashcardGameBody({
  isVocabularyReviewTab,
  isFlashCardFlip,
  isSavedWord,
  ...lesson
}: FlashcardGameBodyProps) {
  const {card, soundPlaying, playSound, currentGameData} = lesson;
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);
  const {word, sentence, sentenceDisplay} = card;
  const favorite: FavoriteWord = {
    assets: {
      one: {
        name: word.id,
        original: word.text,
        transcript: word.transcript,
        translated: word.translation,
      },
      two: {
        name: sentence.id,
        original: sentenceDisplay,
        transcript: sentence.transcript,
        translated: sentence.translation,
      },
    },
    soundFiles: {soundFileOne: word.id, soundFileTwo: sentence.id},
  };

  if (isVocabularyReviewTab) {
    return (
      <WordCellsAudio
        {...currentGameData}
        {...favorite}
        soundPlaying={soundPlaying}
        playSound={name => void playSound(name)}
        isFlashCardFlip={isFlashCardFlip}
        isSavedWord={isSavedWord}
      />
    );
  }
  return (
    <View testID="FlashCardGame" style={{flex: 1}}>
      <GameScrollView
        paddingBottom={spacing.xxxl}
        scrollToEnd={!!sentence.id && soundPlaying === sentence.id}
      >
        {word.id ? (
          <FlashCardGameLayout {...lesson} favorite={favorite} isTranscriptOn={isTranscriptOn} />
        ) : null}
      </GameScrollView>
    </View>
  );
}
