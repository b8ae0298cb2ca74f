import {endMove, takeTurn, unwant, type WindowQueue, want} from './windowQueue';

type Window = {name: string; parent?: Window};
const badge: Window = {name: 'badge'};
const streak: Window = {name: 'streak'};
const share: Window = {name: 'share', parent: streak};

const nothing: WindowQueue<Window> = {wanted: [], pile: []};
const open = (...windows: Window[]) => settle(windows.reduce(want, nothing)).queue;

/** Lets the queue make its moves, one by one. */
function settle(queue: WindowQueue<Window>) {
  const moves: string[] = [];
  for (let next = takeTurn(queue); next !== queue; next = takeTurn(queue)) {
    moves.push(`${next.pile.at(-1)?.name} is ${next.move}`);
    queue = endMove(next);
  }
  return {queue, moves};
}

test.each<[string, WindowQueue<Window>, string[]]>([
  [
    'the next window waits until the last one has gone',
    want(unwant(open(badge), badge), streak),
    ['badge is going', 'streak is coming'],
  ],
  ['one above a window that stays comes at once', want(open(badge), streak), ['streak is coming']],
  [
    'a window takes along what belongs to it, the top one first',
    unwant(open(streak, share), streak),
    ['share is going', 'streak is going'],
  ],
  ['a window stays when one below it closes', unwant(open(badge, streak), badge), []],
  ['what closes while it waits never comes', unwant(want(open(badge), streak), streak), []],
])('%s', (_, queue, moves) => {
  expect(settle(queue).moves).toEqual(moves);
});

test('a window that is closed while it comes goes only once it is there', () => {
  const coming = takeTurn(want(nothing, badge));
  const closed = want(unwant(coming, badge), streak);
  expect(takeTurn(closed)).toBe(closed);
  expect(settle(endMove(closed)).moves).toEqual(['badge is going', 'streak is coming']);
});
