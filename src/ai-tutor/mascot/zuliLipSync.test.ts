/*
 * Checks how the player chooses between the shapes sent with a speech and those found in the
 * sound, and how packets are parsed and merged. Fake timers move `Date.now` along with the ticker,
 * so arrival times, the start of a turn and the clock of the speech can be set to the millisecond.
 */
import {createZuliLipSync} from './zuliLipSync';
import {mergeZuliSpeech, parseZuliVisemes, visemeAt} from './zuliSpeech';

const speech = {
  speechId: 'a',
  track: [
    [0, 3],
    [200, 5],
    [400, 12],
  ] as [number, number][],
};

function begin() {
  const shown: [time: number, viseme: number][] = [];
  const start = Date.now();
  const sync = createZuliLipSync(viseme => shown.push([Date.now() - start, viseme]));
  sync.showSound(0);
  return {sync, shown, last: () => shown.at(-1)?.[1]};
}
const wait = (ms: number) => jest.advanceTimersByTime(ms);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a speech moves the beak in its time, and the sound takes over after its last entry', () => {
  const {sync, shown} = begin();
  sync.receive(speech);
  wait(100);
  sync.setSpeaking(true);
  sync.showSound(9);
  wait(1000);
  sync.setSpeaking(false);
  // The 9 is held back while the speech plays and shows when it ends. The last entry's own shape,
  // 12, does not appear.
  expect(shown.map(([, viseme]) => viseme)).toEqual([0, 3, 5, 9, 0]);
  // The turn starts at 100 and the second entry is due 200 later. Ticks come every 16 ms, so the
  // shape shows at 308.
  expect(shown[2]?.[0]).toBeGreaterThanOrEqual(300);
  expect(shown[2]?.[0]).toBeLessThan(320);
  expect(jest.getTimerCount()).toBe(0);
});

test.each([
  ['1600 ms before the turn', -1600, 8],
  ['1400 ms before the turn', -1400, 3],
  ['300 ms into the turn', 300, 5],
  ['600 ms into the turn', 600, 8],
])('a speech that came %s', (_, arrival, viseme) => {
  const {sync, last} = begin();
  const turn = () => {
    sync.setSpeaking(true);
    sync.showSound(8);
  };
  if (arrival < 0) {
    sync.receive(speech);
    wait(-arrival);
    turn();
  } else {
    turn();
    wait(arrival);
    sync.receive(speech);
  }
  // Up to 1500 ms before the turn and 500 ms into it a speech is taken; otherwise the 8 from the
  // sound stays.
  expect(last()).toBe(viseme);
});

test.each([
  ['the first sound moves the clock', [250], 3],
  ['a late one leaves it, and those after it too', [450, 455], 12],
])('%s', (_, onsets, viseme) => {
  const {sync, last} = begin();
  sync.receive({
    ...speech,
    track: [
      [0, 3],
      [200, 12],
      [900, 12],
    ],
  });
  sync.setSpeaking(true);
  let now = 0;
  for (const onset of onsets) {
    wait(onset - now);
    now = onset;
    sync.alignTo(Date.now());
  }
  // With the clock moved to 250, the tick at 272 reads 22 ms into the track, which is 3 again.
  // Unmoved, the tick at 480 reads 480 ms, which is 12.
  wait(32);
  expect(last()).toBe(viseme);
});

test('a speech is played once, goes on with its next part, and gives way to a newer one', () => {
  const {sync, last} = begin();
  sync.receive(speech);
  sync.setSpeaking(true);
  sync.showSound(9);
  wait(500);
  sync.receive({
    speechId: 'a',
    track: [
      [450, 4],
      [900, 12],
    ],
  });
  // The speech had ended at 400, but a part with the same id wakes it on the old clock: 500 ms in,
  // the entry at 450 counts.
  expect(last()).toBe(4);
  wait(500);
  expect(last()).toBe(9);
  sync.receive({
    speechId: 'b',
    track: [
      [0, 7],
      [300, 12],
    ],
  });
  expect(last()).toBe(7);

  sync.setSpeaking(false);
  sync.setSpeaking(true);
  // Speech 'b' was already taken in the turn before, so the new turn falls back to the sound.
  expect(last()).toBe(9);
  sync.dispose();
  expect(jest.getTimerCount()).toBe(0);
});

test('only whole packets count', () => {
  const parse = (changes: object) =>
    parseZuliVisemes(
      new TextEncoder().encode(
        JSON.stringify({type: 'visemes', speech_id: 'a', track: speech.track, ...changes}),
      ),
    );
  expect(parse({more: 1})).toEqual(speech);
  const faults = [[], [[0, 0]], [[0, 13]], [[0, 3.5]], [[-1, 3]], [[0, 3], [1]]];
  for (const track of faults) expect(parse({track})).toBeUndefined();
  expect(parse({speech_id: ''})).toBeUndefined();
  expect(parseZuliVisemes(new TextEncoder().encode('no'))).toBeUndefined();
});

test('parts of a speech are put in order, and the later of two entries at one time counts', () => {
  const whole = mergeZuliSpeech(speech, {
    speechId: 'a',
    track: [
      [200, 7],
      [100, 1],
    ],
  });
  // Sorting keeps equal times in order of arrival, so at 200 the 7 stands behind the 5 and is
  // found first from the end. Before the first entry the beak rests.
  expect([-1, 0, 100, 200, 999].map(time => visemeAt(whole.track, time))).toEqual([
    12, 3, 1, 7, 12,
  ]);
});
