import {BugTracker} from '@/backend/errors/bugTracker';
import {list} from '@/platform/storage/files';
import {isDialogueSoundsFolder} from '../dialogue-trainer/selectors';
import {getDocumentDir} from '../files/storageFiles';
import {clearUnitSoundsDirectory, removeDirectoryRecursive, UNIT_IMAGES} from '../files/unzipFile';

/**
 * Deletes the recordings and pictures of the course. Those of all courses have the same names, so after a
 * change of course a word would be heard in the old language. The sounds of the alphabet stay.
 */
export async function removeCourseFiles(): Promise<void> {
  await clearUnitSoundsDirectory().catch(BugTracker.notify);
  const entries = await list(getDocumentDir()).catch(() => []);
  const folders = entries.filter(
    ({isDirectory, name}) => isDirectory && (name === UNIT_IMAGES || isDialogueSoundsFolder(name)),
  );
  await Promise.all(folders.map(({path}) => removeDirectoryRecursive(path)));
}
