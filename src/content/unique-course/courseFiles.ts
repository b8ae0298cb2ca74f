import {PixelRatio} from 'react-native';
import type {RootState} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {
  getNativeUnitDialogues,
  getNativeUnitSentences,
  getNativeUnitWords,
  getTargetUnitDialogues,
  getTargetUnitSentences,
  getTargetUnitWords,
  getUnitImages,
  getUnitSounds,
} from '@/store/slices/course';
import {LESSONS} from '../download/contentSchemas';
import {assetNameOf} from '../download/soundMap';
import type {ContentFile} from '../files/downloadFiles';
import {UNIT_IMAGES, UNIT_SOUNDS, type UnzippedFile} from '../files/unzipFile';

/** The pictures come in three sizes; this is the ending of the one for the screen. */
export function getImageScale(): '' | '@2x' | '@3x' {
  const pixelRatio = PixelRatio.get();
  if (pixelRatio >= 3) return '@3x';
  return pixelRatio >= 2 ? '@2x' : '';
}

export function getDownloadUniqueCourseContentPaths(
  nativeLanguage: string,
  targetLanguage: string,
  unit: string,
) {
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

/** Parses a text. Of an archive's files it gives the paths by content id, filed under the unit. */
export function constructDownloadedContent(unit: string, file: unknown): unknown {
  if (typeof file === 'string') return JSON.parse(file);
  if (!Array.isArray(file)) return false;
  const paths = file.map(({name, path}: UnzippedFile) => [assetNameOf(name), path]);
  return {[unit]: Object.fromEntries(paths)};
}

/** The files of a unit of the unique course, each with the action that stores it. */
export function courseFiles(state: RootState, unit: string): ContentFile[] {
  const {nativeLanguage, targetLanguage} = selectLanguageState(state);
  const paths = getDownloadUniqueCourseContentPaths(nativeLanguage, targetLanguage, unit);

  const texts = (path: string, store: typeof getTargetUnitWords): ContentFile => ({
    path,
    schema: LESSONS,
    keep: ({content, hash, size}) => store({content, hash, size, unit}),
  });
  const assets = (path: string, folder: string, store: typeof getUnitSounds): ContentFile => ({
    path,
    folder,
    keep: ({content, hash, size}) =>
      store({content: constructDownloadedContent(unit, content), hash, size, unit}),
  });
  return [
    assets(paths.imagePath, UNIT_IMAGES, getUnitImages),
    texts(paths.nativeDialoguesPath, getNativeUnitDialogues),
    texts(paths.nativeSentencesPath, getNativeUnitSentences),
    texts(paths.nativeWordsPath, getNativeUnitWords),
    texts(paths.targetDialoguesPath, getTargetUnitDialogues),
    texts(paths.targetSentencesPath, getTargetUnitSentences),
    texts(paths.targetWordsPath, getTargetUnitWords),
    assets(paths.unitSoundPath, UNIT_SOUNDS, getUnitSounds),
  ];
}
