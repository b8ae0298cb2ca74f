import type {ReactNode} from 'react';
import {View} from 'react-native';
import {GameTitleControls} from '@/exercise/answers/GameTitleControls';
import {IconButtonLarge} from '@/exercise/answers/IconButtonLarge';
import {ImageAssets} from '@/images/imageAssets';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {SkipTick} from '../SkipTick';
import {OptionList, type OptionListProps} from '../written-options/OptionList';

type ListeningGameLayoutProps = Omit<OptionListProps, 'testID' | 'hasTranscript'> & {
  isPlaying: boolean;
  onPressSound: () => void;
  onReveal: () => void;
  /** Missing where nothing may be skipped. */
  onSkip?: () => void;
  /** The feedback. */
  children: ReactNode;
};

export function ListeningGameLayout({
  isPlaying,
  onPressSound,
  onReveal,
  onSkip,
  children,
  ...options
}: ListeningGameLayoutProps) {
  const text = useText();
  const {hasTranscript} = useAppSelector(selectTargetLanguageData);
  return (
    <View testID="ListeningGame" style={{flex: 1, paddingHorizontal: spacing.md}}>
      <GameTitleControls
        title={text('listening_txt_what_did_you_hear')}
        // On a small phone four options just fit.
        containerStyle={{paddingTop: spacing.sm}}
      />
      <SkipTick onPress={onReveal} />
      <IconButtonLarge
        status={isPlaying}
        activeIcon={ImageAssets.LISTENING_BUTTON}
        idleIcon={ImageAssets.ICON_SOUND_NEW}
        onPressSound={onPressSound}
      />
      <OptionList testID="ListeningGame" hasTranscript={hasTranscript} {...options} />
      {onSkip ? (
        <ButtonLarge
          labelVariant="label.lg"
          variant="quitModalButton"
          style={{minHeight: 44}}
          onPress={onSkip}
        >
          {text('btn_cannot_listen_now')}
        </ButtonLarge>
      ) : null}
      {children}
    </View>
  );
}
