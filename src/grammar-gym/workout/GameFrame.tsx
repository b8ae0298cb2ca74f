import {View} from 'react-native';
import {GameNavigationBar} from '@/exercise/frame/GameNavigationBar';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectIsShowQuitModal, updateIsShowQuitModal} from '@/store/slices/localSettings';
import {OverlayHost} from '@/ui/OverlayHost';
import {useText} from '@/ui/texts/useLabels';
import type {GrammarGymSection} from '../file/grammarGymFile';
import type {useGrammarGymRunEvents} from '../rewards/useGrammarGymRunEvents';
import {getProgress} from '../session/sessionFigures';
import type {GrammarGymSessionControl} from '../session/useGrammarGymSession';
import {GrammarGymLives} from '../steps/GrammarGymLives';
import {GrammarGymTimerPill} from '../timer/GrammarGymTimerPill';
import {GrammarGymTimerProvider} from '../timer/GrammarGymTimerProvider';
import {GrammarGymTimerRing} from '../timer/GrammarGymTimerRing';
import {GrammarGymGame, getStepCount} from './GrammarGymGame';
import {OutOfLivesPanel} from './OutOfLivesPanel';

type GameFrameProps = {
  games: readonly GrammarGymSection[];
  game: GrammarGymSection;
  session: GrammarGymSessionControl;
  run: ReturnType<typeof useGrammarGymRunEvents>;
  /** null without a time limit. */
  seconds: number | null;
  /** The settings or the error report lie over the game. */
  isCovered: boolean;
  openSettings: () => void;
  openReport: () => void;
};

/** One game with its lives and its countdown. */
export function GameFrame({
  games,
  game,
  session,
  run,
  seconds,
  isCovered,
  openSettings,
  openReport,
}: GameFrameProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const isQuitting = useAppSelector(selectIsShowQuitModal);
  const {gameIndex, isDepleted, isOutOfLives, isTimedOut, lives, maxLives, runId} = session.state;
  const stepCount = game.exercises.length;
  const skip = () => run.skipGame(game.id, stepCount);
  return (
    <GrammarGymTimerProvider
      // Another game, or the same one anew: it starts with a clock of its own.
      key={`${game.id} ${runId}`}
      seconds={seconds}
      isCovered={isCovered || isQuitting || isOutOfLives || isTimedOut}
    >
      <OverlayHost>
        <GameNavigationBar
          onBackButtonPress={() => dispatch(updateIsShowQuitModal(true))}
          setIsSettingModalVisible={openSettings}
          completedPercentage={100 * getProgress(games.map(getStepCount), session.state)}
          progressAccessibilityLabel={text(
            'txt_grammar_gym_exercise_of',
            gameIndex + 1,
            games.length,
          )}
          progressAccessory={<GrammarGymLives lives={lives} maxLives={maxLives} />}
          centerAccessory={<GrammarGymTimerPill />}
        />
        <View style={{flex: 1}}>
          <GrammarGymGame
            section={game}
            isLocked={isOutOfLives}
            isDepleted={isDepleted}
            onSlip={session.slip}
            onSolve={session.solve}
            onFinish={score => run.finishGame(game.id, score)}
            onSkip={skip}
            onTimeUp={session.timeUp}
            onContinueAfterTimeUp={() => run.continueAfterTimeUp(game.id, stepCount)}
            onTipOpen={() => session.openTip(game.type)}
            onFlagIconPress={openReport}
          />
        </View>
        {isOutOfLives ? (
          <OutOfLivesPanel
            maxLives={maxLives}
            onTryAgain={session.retryGame}
            onContinue={skip}
            onFlagIconPress={openReport}
          />
        ) : null}
      </OverlayHost>
      <GrammarGymTimerRing />
    </GrammarGymTimerProvider>
  );
}
