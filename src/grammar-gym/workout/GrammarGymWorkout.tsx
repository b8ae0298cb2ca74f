import {useIsFocused, useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {QuitGameModal} from '@/exercise/frame/QuitGameModal';
import {SettingInGameModal} from '@/exercise/settings/SettingInGameModal';
import {GAME_TYPES} from '@/lib/gameTypes';
import type {GrammarGymScene} from '@/navigation/routeParams';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {updateIsShowQuitModal} from '@/store/slices/localSettings';
import {ErrorReportModal} from '@/support/ErrorReportModal';
import {GRAMMAR_GYM_DEFAULTS, type GrammarGymSection, type Teach} from '../file/grammarGymFile';
import {selectGrammarGymTimerSeconds} from '../file/grammarGymTimer';
import {useGrammarGymRunEvents} from '../rewards/useGrammarGymRunEvents';
import {useGrammarGymSession} from '../session/useGrammarGymSession';
import {GrammarGymComplete} from '../steps/GrammarGymComplete';
import {GrammarGymResults} from '../steps/GrammarGymResults';
import {GrammarGymRule} from '../steps/GrammarGymRule';
import {GrammarGymStart} from '../steps/GrammarGymStart';
import {GameFrame} from './GameFrame';

type GrammarGymWorkoutProps = GrammarGymScene & {
  /** The games, in the order in which they are played. */
  sections: readonly GrammarGymSection[];
  teaches: readonly Teach[];
};

/** One visit of the gym: rules, games, results and the reward. */
export function GrammarGymWorkout({sections, teaches, ...scene}: GrammarGymWorkoutProps) {
  const navigation = useNavigation();
  // A link can open another screen above the gym.
  const isFocused = useIsFocused();
  const dispatch = useAppDispatch();
  const store = useAppStore();
  // A workout ends with the games and the time it began with, whatever is fetched meanwhile.
  const [{games, rules, seconds}] = useState(() => ({
    games: sections,
    rules: teaches,
    seconds: selectGrammarGymTimerSeconds(store.getState()),
  }));
  const [cover, setCover] = useState<'settings' | 'report'>();
  const session = useGrammarGymSession({
    gameCount: games.length,
    lives: GRAMMAR_GYM_DEFAULTS.lives,
  });
  const run = useGrammarGymRunEvents({
    session,
    sections: games,
    rulePageCount: rules.length,
    scene,
  });
  const {gameIndex, isUntimed, maxLives, results, startedAt, step} = session.state;
  const game = games[gameIndex];

  return (
    <>
      {step === 'rule' ? (
        <GrammarGymRule teaches={rules} onDone={session.readRule} onClose={run.quit} />
      ) : null}
      {step === 'start' ? (
        <GrammarGymStart
          sections={games}
          isTimed={seconds !== null}
          onStart={session.start}
          onClose={run.quit}
        />
      ) : null}
      {step === 'game' && game ? (
        <GameFrame
          games={games}
          game={game}
          session={session}
          run={run}
          seconds={isUntimed ? null : seconds}
          isCovered={cover !== undefined || !isFocused}
          openSettings={() => setCover('settings')}
          openReport={() => setCover('report')}
        />
      ) : null}
      {step === 'results' ? (
        <GrammarGymResults
          sections={games}
          results={results}
          maxLives={maxLives}
          startedAt={startedAt}
          onContinue={run.showComplete}
          onTrainAgain={run.trainAgain}
        />
      ) : null}
      {step === 'complete' ? (
        <GrammarGymComplete
          bananaPoints={GRAMMAR_GYM_DEFAULTS.bananaPoints}
          entrance={run.entrance}
          isContinueVisible={run.isEntranceDone}
          onContinue={navigation.goBack}
        />
      ) : null}
      <SettingInGameModal
        isVisible={cover === 'settings'}
        setIsSettingModalVisible={isVisible => setCover(isVisible ? 'settings' : undefined)}
        isShowAutoPlay={false}
      />
      <ErrorReportModal
        isVisible={cover === 'report'}
        onClosePress={() => setCover(undefined)}
        unit={scene.pathUnitId}
        gameId={game?.id}
        gameType={GAME_TYPES.GRAMMAR_GYM}
      />
      <QuitGameModal
        testID="GameQuitModal"
        isExercise
        onCancel={() => dispatch(updateIsShowQuitModal(false))}
        onConfirm={run.confirmQuit}
        onQuit={navigation.goBack}
      />
    </>
  );
}
