import {registerGames, registerStepBuilders} from '@/lesson/steps/gameRegistry';
import {ListeningGame} from './listening/ListeningGame';
import {SortingGame} from './sorting/SortingGame';
import {TranslationGame} from './translation/TranslationGame';

// Comes with the lesson's screen. Add a game here: the view that a recipe or an exam shows, or the
// hook that builds all steps of a session of its own (`writing: useWritingElement`).

registerGames({
  listening: ListeningGame,
  sorting: SortingGame,
  translation: TranslationGame,
});

registerStepBuilders({});
