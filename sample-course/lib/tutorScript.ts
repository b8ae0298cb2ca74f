/** Something to say in Thai. */
export interface TutorPhrase {
  th: string;
  ro: string;
  en: string;
}

/** What the learner is to say, written with the polite words of men and of women. */
export interface LearnerPhrase extends TutorPhrase {
  /** Everything that is right, politely and plainly; first the phrase itself as the tutor says it. */
  spoken: [TutorPhrase, ...TutorPhrase[]];
}

/** All that is right to say, first as the tutor says it. */
export const waysToSay = (phrase: TutorPhrase | LearnerPhrase): [TutorPhrase, ...TutorPhrase[]] =>
  'spoken' in phrase ? phrase.spoken : [phrase];

/** What the tutor says: English, then Thai, or only one of them. */
export interface TutorLine {
  text?: string;
  phrase?: TutorPhrase | LearnerPhrase;
}

/** A line that the learner says after the tutor. */
export interface TaughtLine {
  text: string;
  phrase: LearnerPhrase;
}

/** The tutor plays somebody who says the cue; the learner's task is to answer. */
export interface SceneStep {
  task: string;
  cue: TutorPhrase;
  answer: LearnerPhrase;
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
  decline: LearnerPhrase;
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
