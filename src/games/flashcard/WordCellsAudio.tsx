import {View} from 'react-native';
import type {SoundPlaying} from '@/exercise/contract';
import {ListVocabularyReview} from '@/exercise/vocabulary/ListVocabularyReview';
import {SaveFavoriteWordsStar} from '@/exercise/vocabulary/SaveFavoriteWordsStar';
import {REVIEW_ANALYTICS} from '@/review/reviewAnalytics';
import type {FavoriteWord} from '@/store/slices/saveToFavorite';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';

type WordCellsAudioProps = FavoriteWord & {
  unit: string;
  lesson: string;
  soundPlaying: SoundPlaying;
  playSound: (name: string) => void;
  /** The word alone. */
  isFlashCardFlip?: boolean;
  isSavedWord?: boolean;
};

/** The card as lists show it: a row for the word, one for its sentence, and the star. */
export function WordCellsAudio({
  unit,
  lesson,
  soundPlaying,
  playSound,
  isFlashCardFlip = false,
  isSavedWord = false,
  assets,
  soundFiles,
}: WordCellsAudioProps) {
  const {neutralsLight} = useTheme().colors;
  const rowOf = ({name = '', original, transcript, translated}: FavoriteWord['assets']['one']) => ({
    name,
    original,
    transcript,
    translate: translated,
    variant: soundPlaying === name ? ('selected' as const) : ('default' as const),
    onPress: () => playSound(name),
  });
  return (
    <View
      testID="FlashCardGame"
      style={{
        flexDirection: 'row',
        alignItems: 'flex-start',
        paddingHorizontal: isFlashCardFlip ? spacing.lg : spacing.md,
        paddingVertical: spacing.sm,
        borderBottomWidth: 1,
        borderBottomColor: neutralsLight[200],
      }}
    >
      <View style={{flex: 1}}>
        <ListVocabularyReview isWord {...rowOf(assets.one)} />
        {isFlashCardFlip ? null : (
          <ListVocabularyReview unit={unit} lesson={lesson} {...rowOf(assets.two)} />
        )}
      </View>
      <SaveFavoriteWordsStar
        wordId={assets.one.name ?? ''}
        source={REVIEW_ANALYTICS.REVIEW_TYPE.VOCABULARY}
        unit={unit}
        lesson={lesson}
        isSavedWord={isSavedWord}
        assets={assets}
        soundFiles={soundFiles}
      />
    </View>
  );
}
