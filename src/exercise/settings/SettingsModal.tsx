import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {SoundSpeedScreen} from './SoundSpeedScreen';
import {VUSwitch} from './VUSwitch';

type Toggle = (isOn: boolean) => void;

type SettingsModalProps = {
  title: string;
  isVisible: boolean;
  closeModal: () => void;
  /** Whether the target language has a romanisation to switch. */
  hasTranscript?: boolean;
  transcriptTitle: string;
  isTranscriptEnabled: boolean;
  onTranscriptToggle: Toggle;
  isShowSoundEffect: boolean;
  soundEffectTitle: string;
  soundEffect: boolean;
  onSoundEffectPressed: Toggle;
  isShowAutoPlay: boolean;
  autoplayTitle: string;
  soundInGames: boolean;
  onSoundInGamesPressed: Toggle;
  soundSpeedTitle: string;
  currentVoiceSpeed: string;
  /** The voice speeds are shown instead of the switches. */
  isSoundModal: boolean;
  setIsSoundModal: Toggle;
};

/** The settings that matter while playing. */
export function SettingsModal(props: SettingsModalProps) {
  return (
    <VUBottomSheet
      isOpen={props.isVisible}
      onClose={props.closeModal}
      testID="SettingsModal"
      contentStyle={{padding: spacing.md}}
    >
      {props.isSoundModal ? <SpeedPage {...props} /> : <MainPage {...props} />}
    </VUBottomSheet>
  );
}

function SpeedPage({soundSpeedTitle, setIsSoundModal}: SettingsModalProps) {
  const {common} = useTheme().colors;
  return (
    <>
      <PressableBase
        testID="SettingsModal.Back"
        accessibilityRole="button"
        onPress={() => setIsSoundModal(false)}
        style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}
      >
        <ImageBase
          source={ImageAssets.ICON_ARROW_LEFT}
          alt="back arrow"
          style={{width: icon.md, height: icon.md}}
        />
        <VUText variant="title.sm" color={common[700]}>
          {soundSpeedTitle}
        </VUText>
      </PressableBase>
      <SoundSpeedScreen />
    </>
  );
}

function MainPage({
  title,
  hasTranscript,
  transcriptTitle,
  isTranscriptEnabled,
  onTranscriptToggle,
  isShowSoundEffect,
  soundEffectTitle,
  soundEffect,
  onSoundEffectPressed,
  isShowAutoPlay,
  autoplayTitle,
  soundInGames,
  onSoundInGamesPressed,
  soundSpeedTitle,
  currentVoiceSpeed,
  setIsSoundModal,
}: SettingsModalProps) {
  const {background, common} = useTheme().colors;
  return (
    <>
      <VUText
        variant="label.lg"
        color={common[700]}
        accessibilityRole="header"
        style={{marginBottom: spacing.base}}
      >
        {title}
      </VUText>
      <View style={{borderRadius: radius.md, overflow: 'hidden', backgroundColor: background[50]}}>
        {hasTranscript ? (
          <VUSwitch
            testID="SettingsModal.Transcript"
            icon={ImageAssets.TRANSCRIPTION_ICON}
            title={transcriptTitle}
            value={isTranscriptEnabled}
            onValueChange={onTranscriptToggle}
            isShowWhiteLine
          />
        ) : null}
        {isShowSoundEffect ? (
          <VUSwitch
            testID="SettingsModal.SoundEffect"
            icon={ImageAssets.SOUND_SETTING}
            title={soundEffectTitle}
            value={soundEffect}
            onValueChange={onSoundEffectPressed}
            isShowWhiteLine
          />
        ) : null}
        {isShowAutoPlay ? (
          <VUSwitch
            testID="SettingsModal.AutoPlay"
            icon={ImageAssets.PLAY_ICON}
            title={autoplayTitle}
            value={soundInGames}
            onValueChange={onSoundInGamesPressed}
            isShowWhiteLine
          />
        ) : null}
        <PressableBase
          testID="SettingsModal.SoundSpeedButton"
          accessibilityRole="button"
          onPress={() => setIsSoundModal(true)}
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            gap: spacing.sm,
            minHeight: 56,
            paddingHorizontal: spacing.base,
            borderRadius: 0,
          }}
        >
          <VUText variant="body.md.default" color={common[700]} style={{flex: 1}}>
            {soundSpeedTitle}
          </VUText>
          <VUText variant="caption.default" color={common[550]}>
            {currentVoiceSpeed}
          </VUText>
          <ImageBase
            source={ImageAssets.ICON_ARROW_RIGHT}
            alt="right arrow"
            style={{width: icon.sm, height: icon.sm}}
          />
        </PressableBase>
      </View>
    </>
  );
}
