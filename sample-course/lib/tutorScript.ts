/** Something to say in Thai. */
export interface TutorPhrase {
  th: string;
  ro: string;
  en: string;
}

/** What the tutor says: English, then Thai, or only one of them. */
export interface TutorLine {
  text?: string;
  phrase?: TutorPhrase;
}

/** A line that the learner says after the tutor. */
export type TaughtLine = Required<TutorLine>;

/** The tutor plays somebody who says the cue; the learner's task is to answer. */
export interface SceneStep {
  task: string;
  cue: TutorPhrase;
  answer: TutorPhrase;
}

export interface TutorLesson {
  title: string;
  greeting: TutorLine;
  taught: TaughtLine[];
  scene: {
    title: string;
    place: string;
    goal: string;
    steps: [SceneStep, SceneStep, SceneStep];
  };
  farewell: TutorLine;
}

/** What fits into every lesson. */
export interface TutorRemarks {
  right: TutorLine[];
  wrong: TutorLine[];
  /** After several tries. */
  enough: TutorLine;
  welcomeBack: TutorLine;
  offer: TaughtLine;
  decline: TutorPhrase;
  hint: TutorLine;
  finished: TutorLine;
  unfinished: TutorLine;
}

/** Everything that the tutor knows. */
export interface TutorScript {
  lessons: Record<string, TutorLesson>;
  remarks: TutorRemarks;
}

export const TUTOR_SCRIPT = 'tutor/th.json';
export const TUTOR_VOICE = 'tutor/th.zip';

/** The name of a recording, which can be a file's name, too. */
export const tutorSoundName = (text: string) => text.replace(/[^\p{L}\p{M}\p{N} ]/gu, '').trim();
