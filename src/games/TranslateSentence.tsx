import type {ReactNode} from 'react';
import {View} from 'react-native';
import {GameTitleControls} from '@/exercise/answers/GameTitleControls';
import {CardLearnContent} from '@/exercise/card/CardLearnContent';
import type {SoundPlaying} from '@/exercise/contract';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {SkipTick} from './SkipTick';

type TranslateSentenceProps = {
  testID: string;
  sentence: string;
  transcript?: string;
  /** The sentence is in the learner's language and can't be heard. */
  isSilent?: boolean;
  soundPlaying: SoundPlaying;
  playSound: (isSlow: boolean) => void;
  onReveal: () => void;
  /** What the learner answers with, and the feedback. */
  children: ReactNode;
};

/** A sentence to translate, above the ways to do it. */
export function TranslateSentence({
  testID,
  sentence,
  transcript,
  isSilent = false,
  soundPlaying,
  playSound,
  onReveal,
  children,
}: TranslateSentenceProps) {
  const text = useText();
  return (
    <View
      testID={testID}
      accessibilityLabel={testID}
      style={{flex: 1, paddingHorizontal: spacing.md}}
    >
      <GameTitleControls
        title={text('translate_txt_title')}
        containerStyle={{paddingVertical: spacing.sm}}
      />
      <SkipTick onPress={onReveal} />
      <CardLearnContent
        isSingleBox
        isTop
        isBottom
        isVolumeShown
        isSpeedShown
        isSortingGame={isSilent}
        isUsingNative={!isSilent}
        label={sentence}
        transcript={transcript}
        soundPlaying={soundPlaying}
        onPressFunctions={{
          onContainerPress: () => playSound(false),
          onPlayPress: () => playSound(false),
          onSlowPlayPress: () => playSound(true),
        }}
      />
      {children}
    </View>
  );
}
