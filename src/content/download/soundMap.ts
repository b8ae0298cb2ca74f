import {parseContentId} from '@/lib/contentIds';
import {padToTwoDigits} from '@/lib/unitIds';
import {UNIT_SOUNDS, type UnzippedFile} from '../files/unzipFile';

/** Files for sharper screens carry their scale in the name: "a0101000@2x.png". */
const SCALE_AND_ENDING = /(?:@\d+x)?\.(?:png|mp3)$/i;

export const assetNameOf = (fileName: string): string => fileName.replace(SCALE_AND_ENDING, '');

/** The sounds of the folder by their content id, with their paths in the document directory. */
export function unitSoundsContentFromUnzip(entries: unknown): Record<string, string> {
  if (!Array.isArray(entries)) return {};
  const names = new Set(entries.map(({name}: UnzippedFile) => assetNameOf(name)));
  names.delete('');
  return Object.fromEntries(
    [...names].sort(byName).map(name => [name, `${UNIT_SOUNDS}/${name}.mp3`]),
  );
}

/**
 * Those of one unit. The folder holds the sounds of all others, too, and with a list of them in
 * every unit the saved state would soon be little else.
 */
export const soundsOfUnit = (entries: UnzippedFile[], unit: string): Record<string, string> =>
  unitSoundsContentFromUnzip(
    entries.filter(({name}) => parseContentId(assetNameOf(name))?.unit === padToTwoDigits(unit)),
  );

const {compare: byName} = new Intl.Collator();
