import {Asset} from 'expo-asset';
import {File} from 'expo-file-system';
import {useEffect, useState} from 'react';
import {thaiFace} from './noteStyles';

const FILES = {
  400: require('@expo-google-fonts/noto-sans-thai-looped/400Regular/NotoSansThaiLooped_400Regular.ttf'),
  700: require('@expo-google-fonts/noto-sans-thai-looped/700Bold/NotoSansThaiLooped_700Bold.ttf'),
};

let loaded: string | undefined;

/** A page without an address of its own may read no files, so the letters come within it. */
async function loadFaces(): Promise<string> {
  const faces = Object.entries(FILES).map(async ([weight, module]) => {
    const {localUri} = await Asset.fromModule(module).downloadAsync();
    const letters = localUri ? await new File(localUri).base64() : '';
    return thaiFace(weight, `data:font/ttf;base64,${letters}`);
  });
  return (await Promise.all(faces)).join('');
}

/** The lessons' letters as style rules; undefined until they are there. */
export function useThaiFaces(): string | undefined {
  const [faces, setFaces] = useState(loaded);
  useEffect(() => {
    if (loaded !== undefined) return;
    // A note is worth reading in the system's letters, too.
    loadFaces()
      .catch(() => '')
      .then(rules => {
        loaded = rules;
        setFaces(rules);
      });
  }, []);
  return faces;
}
