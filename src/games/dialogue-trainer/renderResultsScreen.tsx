import {ResultScreen} from '@/result/ResultScreen';
import type {ResultScreenInput} from '@/result/resultInput';

export const renderResultsScreen = (
  gameType: ResultScreenInput['gameType'],
  mode: ResultScreenInput['mode'],
  unit: string,
  lesson: string,
  chatbotID: string,
  mistakes: number,
  onRetry: () => void,
) => (
  <ResultScreen
    gameType={gameType}
    mode={mode}
    unit={unit || undefined}
    lesson={lesson || undefined}
    chatbotID={chatbotID || undefined}
    mistakes={mistakes}
    correctAnswers={[]}
    incorrectAnswers={[]}
    onRetry={onRetry}
  />
);
