import {registerGames, registerStepBuilders} from '@/lesson/steps/gameRegistry';

// Comes with the lesson's screen. Add a game here: the view that a recipe or an exam shows, or the
// hook that builds all steps of a session of its own (`writing: useWritingElement`).

registerGames({});

registerStepBuilders({});
