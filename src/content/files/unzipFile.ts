import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {exists, isDirectory, list, remove} from '@/platform/storage/files';
import {unzip} from '@/platform/storage/unzip';
import {describeFailure, FileError} from './downloadErrors';
import {getDocumentDir} from './storageFiles';

/** The sounds of all units and characters lie together in one folder, each named by its content id. */
export const UNIT_SOUNDS = 'unit_sounds';
/** The pictures of unique courses. */
export const UNIT_IMAGES = 'unit_images';

/** A file of the document directory; its path is relative to that. */
export type UnzippedFile = {name: string; path: string | null};

const source = 'ZipUtilities';

/**
 * Unpacks a downloaded archive into a folder of the document directory and deletes it. The result
 * lists all that the folder now holds, the files of earlier archives included.
 */
export async function unzipFile(
  localPath: string,
  folder: string,
  isWanted: () => boolean,
): Promise<UnzippedFile[]> {
  const targetPath = `${getDocumentDir()}/${folder}`;
  const leaveStep = (...[step, about, type]: Parameters<typeof leaveBreadcrumb>) => {
    if (folder === UNIT_SOUNDS) {
      leaveBreadcrumb(`Zip: unzip unit_sounds: ${step}`, {source, ...about}, type);
    }
  };
  try {
    if (!(await exists(localPath)) || (await isDirectory(localPath))) {
      throw new FileError(`file does not exist: ${folder}`);
    }
    const targetExistsBefore = await exists(targetPath);
    leaveStep(
      'starting',
      {localURL: localPath, targetPath, targetExistsBefore, merge: targetExistsBefore},
      'process',
    );
    await unzip(localPath, targetPath, isWanted);
    await remove(localPath);
    if (!isWanted()) return [];
    const files = await getFilesRecursively(targetPath);
    leaveStep('success', {targetPath, fileCount: files.length}, 'state');
    return files;
  } catch (error) {
    const {errorMessage} = describeFailure(error);
    leaveStep('failed', {targetFilename: folder, errorMessage}, 'error');
    throw new Error(`error unzipping file: ${folder}`, {cause: error});
  }
}

export async function getFilesRecursively(folder: string): Promise<UnzippedFile[]> {
  const files: UnzippedFile[] = [];
  for (const entry of await list(folder)) {
    if (entry.isDirectory) files.push(...(await getFilesRecursively(entry.path)));
    else files.push({name: entry.name, path: extractAfterDocuments(entry.path)});
  }
  return files;
}

/**
 * The document directory ends in "files" on Android and in "Documents" on iOS. With the first alone
 * iPhones would show no pictures of unique courses.
 */
export const extractAfterDocuments = (absolutePath: string): string | null =>
  /(?:files|Documents)\/(.+)/s.exec(absolutePath)?.[1] ?? null;

export async function clearUnitSoundsDirectory(): Promise<void> {
  const targetPath = `${getDocumentDir()}/${UNIT_SOUNDS}`;
  const targetExists = await exists(targetPath);
  const outcome = targetExists ? 'deleting' : 'nothing to delete (folder absent)';
  leaveBreadcrumb(
    'Zip: clearUnitSoundsDirectory',
    {source, targetPath, targetExists, outcome},
    'process',
  );
  if (!targetExists) return;
  await removeDirectoryRecursive(targetPath);
  leaveBreadcrumb('Zip: clearUnitSoundsDirectory: success', {source, targetPath}, 'state');
}

/** A folder that can't be deleted only costs space, so this never fails. */
export async function removeDirectoryRecursive(dirPath: string): Promise<void> {
  try {
    await remove(dirPath);
  } catch (error) {
    const {errorMessage} = describeFailure(error);
    leaveBreadcrumb(
      'Zip: removeDirectoryRecursive: FAILED',
      {source, dirPath, errorMessage},
      'error',
    );
  }
}
