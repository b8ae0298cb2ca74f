import {type DateKey, getDeviceTimezone, toLocalDateKeyUTC} from '@/lib/dateKeys';
import type {Accounts} from '../accounts/accounts';
import type {Database, Table} from '../data/database';
import type {RealtimeTree} from '../firebase/realtimeTree';

const LONGEST_LIST = 100;

interface Score {
  uid: string;
  language: string;
  userName: string;
  photoURL: string;
  allTime: number;
  days: {[date: DateKey]: number};
}

export interface Row {
  uid: string;
  userName: string;
  photoURL: string;
  bananas: number;
  rank: number;
}

/** Who earned how many banana points in a language: today, this month and in all. */
export class Leaderboard {
  private readonly scores: Table<Score>;

  constructor(
    database: Database,
    accounts: Accounts,
    private readonly realtime: RealtimeTree,
  ) {
    this.scores = database.table('scores');
    accounts.onRemoved(uid => {
      for (const [key, score] of this.scores.entries()) {
        if (score.uid === uid) this.scores.delete(key);
      }
    });
  }

  add(
    learner: Pick<Score, 'uid' | 'language' | 'userName' | 'photoURL'>,
    points: {daily: number; allTime: number},
  ): void {
    const key = `${learner.language}/${learner.uid}`;
    const known = this.scores.get(key);
    const day = today();
    const daily = (known?.days[day] ?? 0) + points.daily;
    this.scores.set(key, {
      ...learner,
      allTime: Math.max(known?.allTime ?? 0, points.allTime),
      days: {...known?.days, [day]: daily},
    });
    // The learner's devices listen to this node and then ask for the lists again.
    this.realtime.set(dailyNode(day, learner), daily);
  }

  /** The best of a language, and in any case the learner who asks. */
  lists(language: string, uid: string): {daily: Row[]; monthly: Row[]; allTime: Row[]} {
    const day = today();
    const month = day.slice(0, 7);
    const monthly = ({days}: Score) =>
      Object.entries(days).reduce((sum, [date, n]) => sum + (date.startsWith(month) ? n : 0), 0);
    return {
      daily: this.rank(language, uid, ({days}) => days[day] ?? 0),
      monthly: this.rank(language, uid, monthly),
      allTime: this.rank(language, uid, ({allTime}) => allTime),
    };
  }

  private rank(language: string, uid: string, pointsOf: (score: Score) => number): Row[] {
    return this.scores
      .entries()
      .filter(([, score]) => score.language === language && pointsOf(score) > 0)
      .sort(([, a], [, b]) => pointsOf(b) - pointsOf(a))
      .map(([, score], index) => ({
        uid: score.uid,
        userName: score.userName,
        photoURL: score.photoURL,
        bananas: pointsOf(score),
        rank: index + 1,
      }))
      .filter(row => row.rank <= LONGEST_LIST || row.uid === uid);
  }
}

function today(): DateKey {
  return toLocalDateKeyUTC(Date.now(), getDeviceTimezone());
}

function dailyNode(day: DateKey, {uid, language}: {uid: string; language: string}): string {
  const date = new Date(`${day}T00:00Z`);
  const month = date.toLocaleString('en', {month: 'long', timeZone: 'UTC'});
  const place = [date.getUTCFullYear(), month, language, date.getUTCDate()].join('/');
  return `vantu/leaderBoard/daily/${place}/allUsers/${uid}/bananas`;
}
