import {dialogueCoverImages} from './dialogueCoverImages';
import {flagImages} from './flagImages';
import {namedImages} from './namedImages';
import {transparentUnitCoverImages} from './transparentUnitCoverImages';
import {tutorImages} from './tutorImages';
import {unitCoverImages} from './unitCoverImages';
import {unitImages} from './unitImages';
import {vantuWrappedImages, vantuWrappedSharePictures} from './vantuWrappedImages';

/** Every picture that the app brings, as a source for an image: `ImageAssets.NEW_ICON_CLOSE`. */
export const ImageAssets = {
  ...namedImages,
  // Each table loads its pictures when it is first asked for: most screens need an icon only.
  get dialogueCoverImages() {
    return dialogueCoverImages;
  },
  get flagImages() {
    return flagImages;
  },
  get transparentUnitCoverImages() {
    return transparentUnitCoverImages;
  },
  get tutorImages() {
    return tutorImages;
  },
  get unitCoverImages() {
    return unitCoverImages;
  },
  get unitImages() {
    return unitImages;
  },
  get vantuWrappedImages() {
    return vantuWrappedImages;
  },
  get vantuWrappedSharePictures() {
    return vantuWrappedSharePictures;
  },
} as const;
