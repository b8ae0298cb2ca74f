import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {isIOS} from '@/platform/platformConstant';
import type {SpeakingScore} from '@/speaking/score/speakingScore';
import {IconButtonSmallStroke} from '@/ui/buttons/IconButtonSmallStroke';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {AnswerFeedbackVariant} from '../frame/bottomKinds';
import {getScoreLabelAndColor} from './scoreBand';

type ModalGameResultsContentProps = {
  variant: AnswerFeedbackVariant;
  textColor: string;
  answer?: string;
  answerTranscript?: string;
  translation?: string;
  correctTranslatedAsset?: string;
  isGameInNativeLang?: boolean;
  isSpeakingGame?: boolean;
  score?: number;
  speakingResultCorrectParts?: SpeakingScore['correctParts'];
  isAudioRecordPlaying?: boolean;
  startPlayRecord?: () => void;
  stopPlayRecord?: () => void;
};

/** The right answer, or how well the learner spoke. */
export function ModalGameResultsContent(props: ModalGameResultsContentProps) {
  return props.isSpeakingGame ? <SpokenResult {...props} /> : <RightAnswer {...props} />;
}

function RightAnswer({
  variant,
  textColor,
  answer,
  answerTranscript,
  translation,
  correctTranslatedAsset,
  isGameInNativeLang,
}: ModalGameResultsContentProps) {
  const text = useText();
  const isSuccess = variant === 'success';
  const solution = isGameInNativeLang ? [answerTranscript] : [answer, answerTranscript];
  const meaning = isGameInNativeLang ? translation : correctTranslatedAsset;
  const lines = [...(isSuccess ? [] : solution), meaning];
  return (
    <View style={{paddingBottom: spacing.sm}}>
      <VUText variant="label.md" color={textColor}>
        {text(isSuccess ? 'txt_game_meaning' : 'txt_game_answer_correct')}
      </VUText>
      {lines.map((line, place) =>
        line ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: each place has its own meaning
          <VUText key={place} variant="body.md.default" color={textColor}>
            {line}
          </VUText>
        ) : null,
      )}
    </View>
  );
}

function SpokenResult({
  variant,
  score,
  speakingResultCorrectParts = [],
  isAudioRecordPlaying,
  startPlayRecord,
  stopPlayRecord,
}: ModalGameResultsContentProps) {
  const labels = useLabels();
  const text = useText();
  const {common, greenLight, neutralsLight, redLight, secondary, yellowLight} = useTheme().colors;
  const fills = {success: greenLight[100], warning: yellowLight[100]} as Partial<
    Record<AnswerFeedbackVariant, string>
  >;
  return (
    <View
      style={{
        padding: spacing.base,
        marginBottom: spacing.sm,
        borderRadius: radius.base,
        backgroundColor: common[50],
      }}
    >
      <VUText variant="label.sm">{`${text('txt_speaking_evaluated_results')}:`}</VUText>
      <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
        <View
          style={{
            flexDirection: 'row',
            alignItems: 'baseline',
            padding: spacing.sm,
            borderRadius: radius.sm,
            backgroundColor: fills[variant] ?? redLight[100],
          }}
        >
          <VUText variant="label.md">{score}</VUText>
          <VUText variant="body.sm.default">%</VUText>
        </View>
        <VUText variant="body.md.default" style={{flex: 1}}>
          {speakingResultCorrectParts.map((part, index) => (
            <VUText
              // biome-ignore lint/suspicious/noArrayIndexKey: the words stay in their order
              key={index}
              variant="body.md.default"
              color={getScoreLabelAndColor(part.score, labels).color}
            >
              {part.character}
            </VUText>
          ))}
        </VUText>
        {isIOS ? (
          <IconButtonSmallStroke
            image={
              isAudioRecordPlaying ? ImageAssets.ICON_STOP_ACTIVE : ImageAssets.NEW_ICON_PLAY_BACK
            }
            alt={`audio-record-${isAudioRecordPlaying ? 'playing' : 'stopped'}`}
            borderColor={isAudioRecordPlaying ? secondary[500] : neutralsLight[200]}
            backgroundColor={isAudioRecordPlaying ? secondary[20] : common[50]}
            onPress={isAudioRecordPlaying ? stopPlayRecord : startPlayRecord}
          />
        ) : null}
      </View>
    </View>
  );
}
