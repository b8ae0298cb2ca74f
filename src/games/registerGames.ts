import {registerGames, registerStepBuilders} from '@/lesson/steps/gameRegistry';
import {ConversationGame} from './conversation/ConversationGame';
import {FlashcardGame} from './flashcard/FlashcardGame';
import {ListeningGame} from './listening/ListeningGame';
import {MatchingGame} from './matching/MatchingGame';
import {useCultureElement, useGrammarElement} from './notes/useNoteSteps';
import {QuizGame} from './quiz/QuizGame';
import {SortingGame} from './sorting/SortingGame';
import {TranslationGame} from './translation/TranslationGame';
import {useWritingElement} from './writing/useWritingElement';

// Comes with the lesson's screen. Add a game here: the view that a recipe or an exam shows, or the
// hook that builds all steps of a session of its own (`writing: useWritingElement`).

registerGames({
  conversation: ConversationGame,
  flashcard: FlashcardGame,
  listening: ListeningGame,
  matching: MatchingGame,
  quiz: QuizGame,
  sorting: SortingGame,
  translation: TranslationGame,
});

registerStepBuilders({
  culture_note: useCultureElement,
  grammar: useGrammarElement,
  writing: useWritingElement,
});
