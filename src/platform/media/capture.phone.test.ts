import {captureRef} from 'react-native-view-shot';
import {cacheDirectory, exists, writeFile} from '../storage/files';
import {captureView} from './capture';

declare const phoneFolder: string;
jest.mock('react-native-view-shot', () => ({captureRef: jest.fn()}));

test("a picture that Android drew onto its other storage comes to the app's own cache", async () => {
  await writeFile(`${phoneFolder}/sdcard/card.png`, 'drawn');
  jest.mocked(captureRef).mockResolvedValue(`file://${phoneFolder}/sdcard/card.png`);
  const path = await captureView({} as never, {width: 1, height: 1});
  expect(path).toBe(`${cacheDirectory}/card.png`);
  expect(await exists(path)).toBe(true);
});
