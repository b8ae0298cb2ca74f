/** @jest-environment ./jest.browser.js */

import {loadSound} from './sound';

test('a sound of the app that a server could not give is asked for again', async () => {
  URL.createObjectURL = () => 'blob:sound';
  jest.spyOn(HTMLMediaElement.prototype, 'load').mockImplementation(function (this: HTMLElement) {
    setTimeout(() => this.dispatchEvent(new Event('loadeddata')));
  });
  const answers = [new Response('Bad gateway', {status: 502}), new Response('sound')];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => answers.shift() as Response);
  await expect(loadSound('/assets/correct.mp3')).rejects.toThrow('502');
  await expect(loadSound('/assets/correct.mp3')).resolves.toBeDefined();
});
