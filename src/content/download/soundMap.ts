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

const {compare: byName} = new Intl.Collator();
