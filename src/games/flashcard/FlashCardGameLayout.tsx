import {View} from 'react-native';
import {GameTitleControls} from '@/exercise/answers/GameTitleControls';
import type {CurrentGameData, SoundPlaying} from '@/exercise/contract';
import {SaveFavoriteWordsStar} from '@/exercise/vocabulary/SaveFavoriteWordsStar';
import {ImageAssets} from '@/images/imageAssets';
import {GAME_TYPES} from '@/lib/gameTypes';
import type {FavoriteWord} from '@/store/slices/saveToFavorite';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {SkipTick} from '../SkipTick';
import {useWordPicture} from '../useWordPicture';
import {GamesFlashcardImage} from './GamesFlashcardImage';
import {GamesFlashcardWord} from './GamesFlashcardWord';
import type {FlashcardData, FlashcardText} from './useFlashcardData';
import type {PlayFlashcardSound} from './useFlashcardSounds';

type FlashCardGameLayoutProps = {
  card: FlashcardData;
  favorite: FavoriteWord;
  currentGameData: Pick<CurrentGameData, 'unit' | 'lesson'>;
  isUniqueCourse: boolean;
  isTranscriptOn: boolean;
  soundPlaying: SoundPlaying;
  playSound: PlayFlashcardSound;
  playAllSounds: () => Promise<void>;
  onFlagIconPress?: () => void;
  onSkip: () => void;
};

/** The card as a lesson shows it: the picture over the word and its sentence. */
export function FlashCardGameLayout({
  card: {word, sentence, sentenceDisplay, picture},
  favorite,
  currentGameData: {unit, lesson},
  isUniqueCourse,
  isTranscriptOn,
  soundPlaying,
  playSound,
  playAllSounds,
  onFlagIconPress,
  onSkip,
}: FlashCardGameLayoutProps) {
  const text = useText();
  const source = useWordPicture(picture, isUniqueCourse);
  const rowOf = ({id, transcript, translation}: FlashcardText) => ({
    transcript: isTranscriptOn ? transcript : undefined,
    translation,
    isPlaying: soundPlaying === id,
    onPlay: () => void playSound(id),
    onSlowPlay: () => void playSound(id, true),
    unit,
    lesson,
  });
  return (
    <View style={{paddingHorizontal: spacing.md}}>
      <GameTitleControls
        title={text('txt_new_word_tap_to_reply')}
        trailingIcon={ImageAssets.REPORT_FLAG_OUTLINE}
        trailingLabel={text('btn_error_report')}
        onClickTrailingIcon={onFlagIconPress}
        containerStyle={{paddingVertical: spacing.sm}}
      />
      <SkipTick onPress={onSkip} />
      <GamesFlashcardImage source={source} onPress={() => void playAllSounds()}>
        <SaveFavoriteWordsStar
          wordId={word.id}
          source={GAME_TYPES.FLASHCARD}
          unit={unit}
          lesson={lesson}
          {...favorite}
        />
      </GamesFlashcardImage>
      <GamesFlashcardWord
        testID={`FlashCard.TextRow.1.${word.id}`}
        label={word.text}
        isLast={!sentence.text}
        {...rowOf(word)}
      />
      {sentence.text ? (
        <GamesFlashcardWord label={sentenceDisplay} related={word} isLast {...rowOf(sentence)} />
      ) : null}
    </View>
  );
}
