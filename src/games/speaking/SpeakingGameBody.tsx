import {type ReactNode, useImperativeHandle} from 'react';
import {ScrollView, View} from 'react-native';
import {BottomNavAnswerFeedback} from '@/exercise/answers/BottomNavAnswerFeedback';
import {GameTitleControls} from '@/exercise/answers/GameTitleControls';
import {getScoreLabelAndColor} from '@/exercise/answers/scoreBand';
import {CardLearnContent} from '@/exercise/card/CardLearnContent';
import type {SpeakingGameProps} from '@/exercise/contract';
import {BottomNavAnswerFeedbackVariant as Variant} from '@/exercise/frame/bottomKinds';
import {useAppSelector} from '@/store/hooks';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {SpeakingGameBottom} from './microphone/SpeakingGameBottom';
import type {SpeakingBaseState} from './useAzureSpeakingBase';
import type {TakeCommands} from './useSpeakingTake';

type SpeakingGameBodyProps = {
  game: SpeakingGameProps;
  base: SpeakingBaseState;
  take: TakeCommands;
};

/** What to say, the microphone, and how well it was said. */
export function SpeakingGameBody({
  game,
  base,
  take,
  children,
}: SpeakingGameBodyProps & {
  /** Stands below the text. */
  children?: ReactNode;
}) {
  const text = useText();
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);
  const {isSpeaking, isResultSheetVisible} = take.view;
  const playSound = () => base.playSound();
  useImperativeHandle(game.ref, () => ({onCovered: take.abandon}));
  return (
    <View testID="SpeakingGame" style={{flex: 1, paddingHorizontal: spacing.md}}>
      <GameTitleControls
        title={text('speaking_txt_instruction')}
        containerStyle={{paddingVertical: spacing.sm}}
      />
      <ScrollView style={{flex: 1}}>
        <CardLearnContent
          testID={`SpeakingGame.VocabularyTextRow.${base.mainAssetName}`}
          variant="default"
          isSingleBox
          isTop
          isBottom
          isVolumeShown
          isSpeedShown
          label={base.mainAsset}
          transcript={isTranscriptOn ? base.transcript : undefined}
          translation={base.translation}
          soundPlaying={base.soundPlaying}
          onPressFunctions={{
            onContainerPress: playSound,
            onPlayPress: playSound,
            onSlowPlayPress: () => base.playSound(true),
          }}
        />
        {children}
      </ScrollView>
      {isResultSheetVisible ? <SpokenResult game={game} base={base} take={take} /> : null}
      <SpeakingGameBottom
        isSpeaking={isSpeaking}
        isMicLoading={base.isMicLoading}
        micLoadingText={base.micLoadingText}
        isInGameResultModalVisible={isResultSheetVisible}
        toggleSpeaking={take.pressMic}
        onSkip={game.onSkip}
      />
    </View>
  );
}

function SpokenResult({game, base, take}: SpeakingGameBodyProps) {
  const {speakingScore} = take.view;
  const score = speakingScore?.score ?? 0;
  const {label, speakingVariant = Variant.ERROR} = getScoreLabelAndColor(score, useLabels());
  return (
    <BottomNavAnswerFeedback
      isSpeakingGame
      isShowRetryButton
      isShowResultIcon={false}
      variant={speakingVariant}
      title={label}
      score={score}
      speakingScore={speakingScore ?? undefined}
      isAudioRecordPlaying={base.isAudioRecordPlaying}
      startPlayRecord={base.startPlayRecord}
      stopPlayRecord={base.stopPlayRecord}
      onInfoIconPress={game.onFlagIconPress}
      onReplyPress={take.retake}
      onPressContinueButton={game.onPressContinueButton}
    />
  );
}
