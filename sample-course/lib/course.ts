import {characterFiles, characterSounds} from './characters';
import {trainerSounds, trainerTexts} from './dialogueTrainer';
import {regularCourse} from './regularCourse';
import type {Sounds} from './soundArchive';
import {uniqueCourseSounds, uniqueCourseTexts} from './uniqueCourses';

/** What the app downloads, by storage path: texts as values, sound archives as what they say. */
export interface Course {
  texts: Record<string, unknown>;
  sounds: Record<string, Sounds>;
}

export function readCourse(): Course {
  const {texts, sounds} = regularCourse();
  return {
    texts: {...texts, ...characterFiles(), ...trainerTexts(), ...uniqueCourseTexts()},
    sounds: {...sounds, ...characterSounds(), ...trainerSounds(), ...uniqueCourseSounds()},
  };
}
