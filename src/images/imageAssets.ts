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
  dialogueCoverImages,
  flagImages,
  transparentUnitCoverImages,
  tutorImages,
  unitCoverImages,
  unitImages,
  vantuWrappedImages,
  vantuWrappedSharePictures,
} as const;
