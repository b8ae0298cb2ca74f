import {strToU8, zipSync} from 'fflate';
import {wait} from '@/lib/wait';
import {exists, writeFile} from '@/platform/storage/files';
import {removeCourseFiles} from '../offline/removeCourseFiles';
import {downloadConcurrentStorageFiles} from './downloadFiles';
import {getCacheDir, getDocumentDir} from './storageFiles';
import {UNIT_SOUNDS} from './unzipFile';

declare const switchPhoneOff: () => void;
afterAll(() => switchPhoneOff());

test('no sound of the old course is left when the course changes while an archive is unpacked', async () => {
  const archive = `${getCacheDir()}/archive`;
  const sounds = Array.from({length: 60}, (_, i) => [`a01010${i + 10}.mp3`, strToU8('old')]);
  await writeFile(archive, zipSync(Object.fromEntries(sounds)));
  let isWanted = true;
  const unpacking = downloadConcurrentStorageFiles(
    [{path: 'sounds.zip', folder: UNIT_SOUNDS, keep: ({content}) => content}],
    [{hash: '', size: 0, url: '', download: async () => archive}],
    {isWanted: () => isWanted},
  );
  // The learner's tap comes as soon as the app hears it.
  while (!(await exists(`${getDocumentDir()}/${UNIT_SOUNDS}/a0101010.mp3`))) await wait(0);
  isWanted = false;
  await removeCourseFiles();
  await unpacking;
  expect(await exists(`${getDocumentDir()}/${UNIT_SOUNDS}`)).toBe(false);
});
