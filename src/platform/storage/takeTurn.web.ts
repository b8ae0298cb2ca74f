import {inTurn} from '@/lib/inTurn';

// Pages that come from another machine without https have no locks.
const {locks} = globalThis.navigator ?? {};

export const takeTurn = <Result>(name: string, run: () => Promise<Result>): Promise<Result> =>
  locks ? locks.request(name, run) : inTurn(name, run);
