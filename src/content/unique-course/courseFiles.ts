import {PixelRatio} from 'react-native';

/** Positions of the parts of a unique course's unit. */
export const COURSE_INDEXES = Object.freeze({
  IMAGE: 0,
  NATIVE_DIALOGUES: 1,
  NATIVE_SENTENCES: 2,
  NATIVE_WORDS: 3,
  TARGET_DIALOGUES: 4,
  TARGET_SENTENCES: 5,
  TARGET_WORDS: 6,
  UNIT_SOUNDS: 7,
});

/** The pictures come in three sizes; this is the ending of the one for the screen. */
export function getImageScale(pixelRatio = PixelRatio.get()): '' | '@2x' | '@3x' {
  if (pixelRatio >= 3) return '@3x';
  return pixelRatio >= 2 ? '@2x' : '';
}

export type UniqueCoursePaths = Readonly<{
  imagePath: string;
  nativeDialoguesPath: string;
  nativeSentencesPath: string;
  nativeWordsPath: string;
  targetDialoguesPath: string;
  targetSentencesPath: string;
  targetWordsPath: string;
  unitSoundPath: string;
}>;

/** The files of a unit, in the order of `COURSE_INDEXES`. */
export function getDownloadUniqueCourseContentPaths(
  nativeLanguage: string,
  targetLanguage: string,
  unit: string,
): UniqueCoursePaths {
  const course = `/vantu/content/uniqueCourses/${nativeLanguage}/${targetLanguage}`;
  const file = `${Number(unit)}.json`;
  return Object.freeze({
    imagePath: `${course}/images/unitImages/unit${unit}${getImageScale()}.zip`,
    nativeDialoguesPath: `${course}/nativeLanguage/dialogues/${file}`,
    nativeSentencesPath: `${course}/nativeLanguage/sentences/${file}`,
    nativeWordsPath: `${course}/nativeLanguage/words/${file}`,
    targetDialoguesPath: `${course}/targetLanguage/dialogues/${file}`,
    targetSentencesPath: `${course}/targetLanguage/sentences/${file}`,
    targetWordsPath: `${course}/targetLanguage/words/${file}`,
    unitSoundPath: `${course}/targetLanguage/sounds/units/unit${unit}.zip`,
  });
}
