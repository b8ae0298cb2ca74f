import type {ReactNode} from 'react';
import {View} from 'react-native';
import {GameTitleControls} from '@/lesson/answers/GameTitleControls';
import {CardLearnContent} from '@/lesson/card/CardLearnContent';
import type {SoundPlaying} from '@/lesson/contract';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {SkipTick} from '../SkipTick';
import {SortingGameBody, type SortingGameBodyProps} from './SortingGameBody';

export type SortingGameLayoutProps = SortingGameBodyProps & {
  sentence: string;
  transcript?: string;
  /** The card shows the target language, which can be heard. */
  isUsingNative: boolean;
  soundPlaying: SoundPlaying;
  playSound: (isSlow: boolean) => void;
  onReveal: () => void;
  /** The feedback. */
  children: ReactNode;
};

export function SortingGameLayout({
  sentence,
  transcript,
  isUsingNative,
  soundPlaying,
  playSound,
  onReveal,
  children,
  ...body
}: SortingGameLayoutProps) {
  const text = useText();
  return (
    <View testID="SortingGame" style={{flex: 1, paddingHorizontal: spacing.md}}>
      <GameTitleControls
        title={text('translate_txt_title')}
        containerStyle={{paddingVertical: spacing.sm}}
      />
      <SkipTick onPress={onReveal} />
      <CardLearnContent
        isSortingGame
        isSingleBox
        isTop
        isBottom
        isVolumeShown
        isSpeedShown
        isUsingNative={isUsingNative}
        label={sentence}
        transcript={transcript}
        soundPlaying={soundPlaying}
        onPressFunctions={{
          onContainerPress: () => playSound(false),
          onPlayPress: () => playSound(false),
          onSlowPlayPress: () => playSound(true),
        }}
      />
      <SortingGameBody {...body} />
      {children}
    </View>
  );
}
