/*
 * Gathers what has to be spoken for the words, sentences and dialogue lines of a unit, keyed by
 * content id. Lessons and files must come from the same table, since speakers are matched to items
 * by position.
 */
import type {Language} from './languages';
import type {Sounds} from './soundArchive';
import {type Lesson, MAN, type Phrase, type Speaker, WOMAN} from './unit';
import type {ContentItem, UnitFiles} from './unitFiles';

export function unitSounds(lessons: Lesson[], files: UnitFiles, language: Language): Sounds {
  const sounds: Sounds = {};
  const add = (items: Record<string, ContentItem> = {}, speakers: Speaker[]) => {
    for (const [index, [id, {original, transcript}]] of Object.entries(items).entries()) {
      // Words come without speakers and get the man's voice. WOMAN is 0, so || in place of ??
      // would turn women into men.
      sounds[id] = {language, text: original, transcript, speaker: speakers[index] ?? MAN};
    }
  };
  for (const [index, lesson] of lessons.entries()) {
    add(files.words[index], []);
    add(files.sentences[index], lesson.sentences.map(speakerOf));
    add(
      files.dialogues[index],
      lesson.dialogue.map(line => line.speaker),
    );
  }
  return sounds;
}

/** Thai tells by the polite words and by "I" whether a woman speaks. */
const speakerOf = ({th = []}: Phrase): Speaker =>
  /(^| )(ค่ะ|คะ|ฉัน|ดิฉัน)( |$)/.test(th[0] ?? '') ? WOMAN : MAN;
