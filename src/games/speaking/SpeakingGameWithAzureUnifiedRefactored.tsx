import type {SpeakingGameProps} from '@/exercise/contract';
import {TAKE_ADAPTERS, useTakeMachine} from '@/speaking/take/useTakeMachine';
import {useRenderSpan} from '../useRenderSpan';
import {AzureSpeakingUnifiedChrome} from './AzureSpeakingUnifiedChrome';
import {useAzureSpeakingBase} from './useAzureSpeakingBase';
import {useAzureSpeakingUnifiedEffects} from './useAzureSpeakingUnifiedEffects';
import {useSpeakingTake} from './useSpeakingTake';

/** The learner says a word or a sentence, and learns how well. */
export function SpeakingGameWithAzureUnifiedRefactored(game: SpeakingGameProps) {
  useRenderSpan('SpeakingGame');
  const adapter = TAKE_ADAPTERS[game.azureMode];
  const machine = useTakeMachine(adapter);
  const base = useAzureSpeakingBase(game, machine.view);
  const take = useSpeakingTake(game, adapter, base, machine);
  useAzureSpeakingUnifiedEffects(game, base, take.view);
  return <AzureSpeakingUnifiedChrome game={game} base={base} take={take} />;
}
