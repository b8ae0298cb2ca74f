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
function getImageScale(): '' | '@2x' | '@3x' {
  const pixelRatio = PixelRatio.get();
  if (pixelRatio >= 3) return '@3x';
  return pixelRatio >= 2 ? '@2x' : '';
}

/** The files of a unit of the unique course, each with the action that stores it. */
export function courseFiles(state: RootState, unit: string): ContentFile[] {
  const {nativeLanguage, targetLanguage} = selectLanguageState(state);
  const course = `/vantu/content/uniqueCourses/${nativeLanguage}/${targetLanguage}`;

  const texts = (part: string, store: typeof getTargetUnitWords): ContentFile => ({
    path: `${course}/${part}/${Number(unit)}.json`,
    schema: LESSONS,
    keep: ({content, hash, size}) => store({content, hash, size, unit}),
  });
  // The unpacked files are found by their content id.
  const assets = (path: string, folder: string, store: typeof getUnitSounds): ContentFile => ({
    path: `${course}/${path}.zip`,
    folder,
    keep({content, hash, size}) {
      const files = (content as UnzippedFile[]).map(({name, path}) => [assetNameOf(name), path]);
      return store({content: {[unit]: Object.fromEntries(files)}, hash, size, unit});
    },
  });
  return [
    assets(`images/unitImages/unit${unit}${getImageScale()}`, UNIT_IMAGES, getUnitImages),
    texts('nativeLanguage/dialogues', getNativeUnitDialogues),
    texts('nativeLanguage/sentences', getNativeUnitSentences),
    texts('nativeLanguage/words', getNativeUnitWords),
    texts('targetLanguage/dialogues', getTargetUnitDialogues),
    texts('targetLanguage/sentences', getTargetUnitSentences),
    texts('targetLanguage/words', getTargetUnitWords),
    assets(`targetLanguage/sounds/units/unit${unit}`, UNIT_SOUNDS, getUnitSounds),
  ];
}
