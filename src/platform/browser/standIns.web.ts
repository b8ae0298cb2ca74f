import {setAway} from '../app/appState.web';
import {createKeyValue} from '../storage/keyValue';
import {showAlert} from '../system/alert';

/** What a browser lacks is kept here, so that it outlives the page as it would on a phone. */
const device = createKeyValue('device');

export function remembered<T>(key: string, initial: T): T {
  const text = device.getString(key);
  return text === undefined ? initial : JSON.parse(text);
}

export function remember(key: string, value: unknown): void {
  device.set(key, JSON.stringify(value));
}

/** A question of the system: the app is in the background until it is answered. */
export function askAsSystem(title: string, message: string, answers: string[]): Promise<number> {
  return new Promise(resolve => {
    setAway(true);
    const answer = (index: number) => {
      resolve(index);
      // Whoever asked keeps the answer first: the app looks at it as soon as it is back.
      queueMicrotask(() => setAway(false));
    };
    showAlert(
      title,
      message,
      answers.map((text, index) => ({text, onPress: () => answer(index)})),
    );
  });
}
