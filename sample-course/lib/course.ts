import {characterFiles, characterSounds} from './characters';
import {trainerSounds, trainerTexts} from './dialogueTrainer';
import {dictionaries} from './dictionaries';
import {grammarGyms} from './grammarGym';
import {regularCourse} from './regularCourse';
import {scriptFile, scriptSounds} from './script';
import type {Sounds} from './soundArchive';
import {tutorCourse} from './tutorLessons';
import {uniqueCourseSounds, uniqueCourseTexts} from './uniqueCourses';

/** What the app downloads, by storage path: texts as values, sound archives as what they say. */
export interface Course {
  texts: Record<string, unknown>;
  sounds: Record<string, Sounds>;
}

export function readCourse(): Course {
  const regular = regularCourse();
  const words = dictionaries();
  const tutor = tutorCourse();
  return {
    texts: {
      ...regular.texts,
      ...characterFiles(),
      ...scriptFile(),
      ...grammarGyms(),
      ...trainerTexts(),
      ...uniqueCourseTexts(),
      ...words.texts,
      ...tutor.texts,
    },
    sounds: {
      ...regular.sounds,
      ...characterSounds(),
      ...scriptSounds(),
      ...trainerSounds(),
      ...uniqueCourseSounds(),
      ...words.sounds,
      ...tutor.sounds,
    },
  };
}
