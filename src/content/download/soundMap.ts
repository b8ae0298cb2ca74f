import {parseContentId} from '@/lib/contentIds';
import {padToTwoDigits} from '@/lib/unitIds';
import {UNIT_SOUNDS, type UnzippedFile} from '../files/unzipFile';

/** Files for sharper screens carry their scale in the name: "a0101000@2x.png". */
const SCALE_AND_ENDING = /(?:@\d+x)?\.(?:png|mp3)$/i;

export const assetNameOf = (fileName: string): string => fileName.replace(SCALE_AND_ENDING, '');

const {compare: byName} = new Intl.Collator();

/**
 * The sounds of one unit by their content id, with their paths in the document directory. The folder
 * holds those of all others, too, and with a list of them in every unit the saved state would soon
 * be little else.
 */
export function unitSoundsContentFromUnzip(files: unknown, unit: string): Record<string, string> {
  const names = (Array.isArray(files) ? files : [])
    .map(({name}: UnzippedFile) => assetNameOf(name))
    .filter(name => parseContentId(name)?.unit === padToTwoDigits(unit));
  return Object.fromEntries(
    [...new Set(names)].sort(byName).map(name => [name, `${UNIT_SOUNDS}/${name}.mp3`]),
  );
}
