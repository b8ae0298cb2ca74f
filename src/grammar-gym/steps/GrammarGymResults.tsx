/*
 * Sums up a finished run with its accuracy, its time and a row for each game, above buttons to go
 * on or train again. The figures are worked out from the results, while sections supply what is
 * needed to name each game. The two lists are joined by id, and the rows follow the order of the
 * results, which is the order in which the games ended. What the buttons do is left to the caller.
 */
import {useState} from 'react';
import {type ImageSourcePropType, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {GrammarGymSection} from '../file/grammarGymFile';
import type {GrammarGymGameResult} from '../session/grammarGymSession';
import {formatClock, getAccuracy, getElapsedSeconds} from '../session/sessionFigures';
import {GrammarGymLives} from './GrammarGymLives';
import {StepFrame} from './StepFrame';
import {WorkoutGameName} from './WorkoutGameName';

type GrammarGymResultsProps = {
  /** The games of the workout. */
  sections: readonly GrammarGymSection[];
  /**
   * Games that weren't passed count as 0 in the accuracy. One passed with 3 of 4 and one failed
   * give (0.75 + 0) / 2 = 0.375, which is shown as 38%.
   */
  results: readonly GrammarGymGameResult[];
  /**
   * One number serves all rows, since each game of a run starts with the same lives.
   */
  maxLives: number;
  /**
   * In milliseconds, as Date.now() gives it. Null shows as 0:00. It is read on the first render
   * only, so the time shown stands still while the results are open.
   */
  startedAt: number | null;
  /**
   * Both buttons are passed straight on, with no guard here against a second press.
   */
  onContinue: () => void;
  onTrainAgain: () => void;
};

/** How the run went, game by game. */
export function GrammarGymResults({
  sections,
  results,
  maxLives,
  startedAt,
  onContinue,
  onTrainAgain,
}: GrammarGymResultsProps) {
  const text = useText();
  const {common, neutralsLight} = useTheme().colors;
  // The run ends when its results first show.
  const [seconds] = useState(() => getElapsedSeconds({startedAt}, Date.now()));
  return (
    <StepFrame
      isCentered
      primary={{
        text: text('btn_continue'),
        testID: 'GrammarGym.Results.Continue',
        onPress: onContinue,
      }}
      secondary={{
        text: text('btn_train_again'),
        testID: 'GrammarGym.Results.TrainAgain',
        onPress: onTrainAgain,
      }}
    >
      <ImageBase
        source={ImageAssets.IC_GRAMMAR_GYM_96}
        alt="grammar gym illustration"
        style={{width: 96, height: 96}}
      />
      <View style={{gap: spacing.xs}}>
        <VUText variant="title.md" color={common[700]} style={{textAlign: 'center'}}>
          {text('txt_lessonReview_title')}
        </VUText>
        <VUText variant="body.lg.default" color={common[550]} style={{textAlign: 'center'}}>
          {text('txt_desc_what_you_practiced')}
        </VUText>
      </View>
      <View style={{flexDirection: 'row', gap: spacing.sm, width: '100%'}}>
        <Stat
          labelKey="txt_grammar_gym_accuracy"
          image={ImageAssets.IC_ACCURACY_24}
          value={`${Math.round(getAccuracy(results) * 100)}%`}
        />
        <Stat
          labelKey="txt_grammar_gym_time"
          image={ImageAssets.IC_TIME_24}
          value={formatClock(seconds)}
        />
      </View>
      <View style={{width: '100%'}}>
        {results.map(({sectionId, isPassed, livesLeft}, index) => {
          // A result whose game isn't among the sections gets no row, though it still counts in
          // the accuracy above. The session keeps one result for each id, so the id can serve as
          // the key. The mark and the lives are separate facts: a game that ended because time ran
          // out isn't passed but may still show lives.
          const game = sections.find(({id}) => id === sectionId);
          return game ? (
            <View
              key={sectionId}
              testID={`GrammarGym.Results.Row.${sectionId}`}
              style={[
                {
                  flexDirection: 'row',
                  alignItems: 'center',
                  gap: spacing.base,
                  paddingVertical: spacing.base,
                },
                index > 0 && {borderTopWidth: 1, borderTopColor: neutralsLight[200]},
              ]}
            >
              <ImageBase
                testID={`GrammarGym.Results.${isPassed ? 'Passed' : 'Failed'}.${sectionId}`}
                source={isPassed ? ImageAssets.IC_CHECKMARK_COMPLETE : ImageAssets.IC_INCORRECT_24}
                alt={isPassed ? 'passed' : 'not passed'}
                style={{width: icon.md, height: icon.md}}
              />
              <WorkoutGameName game={game} />
              <GrammarGymLives
                lives={livesLeft}
                maxLives={maxLives}
                testID={`GrammarGym.Results.Lives.${sectionId}`}
              />
            </View>
          ) : null;
        })}
      </View>
    </StepFrame>
  );
}

/**
 * One box with a label above an icon and its value. It is a single element for screen readers,
 * which hear the label and the value together instead of in pieces. The two boxes share the row
 * equally through flex.
 */
function Stat({
  labelKey,
  image,
  value,
}: {
  /**
   * Also forms the test id, which therefore stays the same in every language.
   */
  labelKey: LabelKey;
  image: ImageSourcePropType;
  /**
   * Already formatted, such as "38%" or "1:05"; it is shown and read out as it stands.
   */
  value: string;
}) {
  const {common, neutralsDark, neutralsLight} = useTheme().colors;
  const label = useText()(labelKey);
  return (
    <View
      testID={`GrammarGym.Results.${labelKey}`}
      accessible
      accessibilityLabel={`${label} ${value}`}
      style={{
        flex: 1,
        alignItems: 'center',
        gap: spacing.xs,
        padding: spacing.base,
        borderWidth: 2,
        borderColor: neutralsLight[200],
        borderRadius: radius.md,
      }}
    >
      <VUText variant="body.sm.default" color={neutralsDark[200]}>
        {label}
      </VUText>
      <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
        <ImageBase source={image} style={{width: icon.md, height: icon.md}} />
        <VUText variant="label.md" color={common[700]}>
          {value}
        </VUText>
      </View>
    </View>
  );
}
