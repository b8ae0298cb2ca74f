import type {DialogueHeader} from '@/store/slices/global';

const [FORMAL, INFORMAL] = [true, false];

/** The title and tone of the four dialogues of each unique course. */
const DIALOGUES: Record<string, [formality: boolean, place: string][]> = {
  ende: [
    [INFORMAL, 'Greeting!'],
    [INFORMAL, 'How are you?'],
    [INFORMAL, 'Excuse me?'],
    [INFORMAL, 'What happened?'],
  ],
  enin: [
    [FORMAL, 'Greeting!'],
    [FORMAL, 'How are you?'],
    [FORMAL, 'Excuse me?'],
    [FORMAL, 'Excuse me?'],
  ],
  ensr: [
    [INFORMAL, 'Greeting!'],
    [INFORMAL, 'What is your name?'],
    [FORMAL, 'Excuse me?'],
    [FORMAL, 'How are you?'],
  ],
  enth: [
    [FORMAL, 'Greeting!'],
    [FORMAL, 'How are you?'],
    [FORMAL, 'How are you?'],
    [FORMAL, 'Excuse me?'],
  ],
};

/** By "h", language pair, unit and lesson: "henth0101". */
export const UniqueCourseDialogHeaders: Record<string, DialogueHeader> = Object.fromEntries(
  Object.entries(DIALOGUES).flatMap(([pair, dialogues]) =>
    dialogues.map(([formality, place], index) => [
      `h${pair}010${index + 1}`,
      {
        formality,
        lesson: String(index + 1),
        place,
        speaker0: 'dialogue_title_speaker_colleague_a',
        speaker1: 'dialogue_title_speaker_colleague_b',
        unit: '1',
      },
    ]),
  ),
);
