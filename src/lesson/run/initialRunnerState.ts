import type {GameRunnerState} from '@/exercise/contract';
import {generateRandomNumber} from '@/lib/numbers';

export const initialRunnerState = (): GameRunnerState => ({
  chance: Math.random(),
  correctAnswers: [],
  currentGameIndex: 0,
  currentGameKey: generateRandomNumber(0, 1000),
  currentLives: 0,
  dialogueAnswer: {formality: '', isCorrect: false, title: ''},
  incorrectAnswers: [],
  incorrectGamesIndex: [],
  isAnswerChecked: false,
  isGameModalVisible: true,
  isMainButtonEnabled: false,
  isShowingVantuMessage: true,
  numberOfCorrectAnswer: 0,
  numberOfMistakes: 0,
  numberOfWritingMistakes: 0,
  selectedAnswer: '',
});
