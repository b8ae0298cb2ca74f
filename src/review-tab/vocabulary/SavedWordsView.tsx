import {useState} from 'react';
import {View} from 'react-native';
import type {SoundPlaying} from '@/exercise/contract';
import {useFlashcardSounds} from '@/games/flashcard/useFlashcardSounds';
import {WordCellsAudio} from '@/games/flashcard/WordCellsAudio';
import {useAppSelector} from '@/store/hooks';
import {type FavoriteAssets, selectFavoriteWords} from '@/store/slices/saveToFavorite';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';

/** A saved word with its sentence, to listen to. */
export function SavedWordsView({
  word,
  unit,
  lesson,
}: {
  word: FavoriteAssets;
  unit: string;
  lesson: string;
}) {
  const {neutralsLight} = useTheme().colors;
  const wordId = word.one.name ?? '';
  const entry = useAppSelector(state => selectFavoriteWords(state)[wordId]);
  const [soundPlaying, setSoundPlaying] = useState<SoundPlaying>(null);
  const {playSound} = useFlashcardSounds({
    wordId,
    sentenceId: word.two.name ?? '',
    setSoundPlaying,
  });
  return (
    <View
      testID="FlashCardGame"
      style={{
        paddingHorizontal: spacing.md,
        borderBottomWidth: 1,
        borderBottomColor: neutralsLight[200],
      }}
    >
      <WordCellsAudio
        isSavedWord
        unit={unit}
        lesson={lesson}
        soundPlaying={soundPlaying}
        playSound={name => void playSound(name)}
        assets={word}
        soundFiles={typeof entry === 'object' ? entry.soundFiles : {soundFileOne: wordId}}
      />
    </View>
  );
}
