import type {ReactNode} from 'react';
import {View} from 'react-native';
import {GameTitleControls} from '@/lesson/answers/GameTitleControls';
import {CardLearnContent} from '@/lesson/card/CardLearnContent';
import type {SoundPlaying} from '@/lesson/contract';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {SkipTick} from '../SkipTick';
import {OptionList, type OptionListProps} from '../written-options/OptionList';

export type TranslationGameLayoutProps = Omit<OptionListProps, 'testID'> & {
  sentence: string;
  transcript?: string;
  soundPlaying: SoundPlaying;
  playSound: (isSlow: boolean) => void;
  onReveal: () => void;
  /** The feedback. */
  children: ReactNode;
};

export function TranslationGameLayout({
  sentence,
  transcript,
  soundPlaying,
  playSound,
  onReveal,
  children,
  ...options
}: TranslationGameLayoutProps) {
  const text = useText();
  return (
    <View
      testID="TranslationGame"
      accessibilityLabel="TranslationGame"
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
        label={sentence}
        transcript={transcript}
        soundPlaying={soundPlaying}
        onPressFunctions={{
          onContainerPress: () => playSound(false),
          onPlayPress: () => playSound(false),
          onSlowPlayPress: () => playSound(true),
        }}
      />
      <OptionList testID="TranslationGame" {...options} />
      {children}
    </View>
  );
}
