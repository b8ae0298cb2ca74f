import {useState} from 'react';
import type {SoundPlaying} from '@/exercise/contract';
import {useFlashcardSounds} from '@/games/flashcard/useFlashcardSounds';
import {WordCellsAudio} from '@/games/flashcard/WordCellsAudio';
import {useAppSelector} from '@/store/hooks';
import {type FavoriteAssets, selectFavoriteWords} from '@/store/slices/saveToFavorite';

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
  const wordId = word.one.name ?? '';
  const entry = useAppSelector(state => selectFavoriteWords(state)[wordId]);
  const [soundPlaying, setSoundPlaying] = useState<SoundPlaying>(null);
  const {playSound} = useFlashcardSounds({
    wordId,
    sentenceId: word.two.name ?? '',
    setSoundPlaying,
  });
  return (
    <WordCellsAudio
      isSavedWord
      unit={unit}
      lesson={lesson}
      soundPlaying={soundPlaying}
      playSound={name => void playSound(name)}
      assets={word}
      soundFiles={typeof entry === 'object' ? entry.soundFiles : {soundFileOne: wordId}}
    />
  );
}
