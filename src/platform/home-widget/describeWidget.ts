import {addDaysToDateKey, daysBetweenDateKeys, getTodayDateKey} from '@/lib/dateKeys';
import {isStreakSaved} from '@/lib/streakSaver';

/** What the app last told the widget: JSON texts by key. */
type WidgetItems = Record<string, string | undefined>;

type WidgetState =
  | 'not_practiced'
  | 'practice_tonight'
  | 'practiced_today'
  | 'saver_used'
  | 'streak_lost'
  | 'logged_out'
  | 'no_data';

export interface WidgetFace {
  state: WidgetState;
  streak: number;
  text: string;
  /** Opens the app where the text points to. */
  link: string;
}

const EVENING = 18;

const FACES: Record<WidgetState, {text: string; opens: string}> = {
  not_practiced: {text: 'Ready for a lesson?', opens: 'next-lesson'},
  practice_tonight: {text: 'Practice tonight to keep your streak', opens: 'next-lesson'},
  practiced_today: {text: 'Well done today!', opens: 'streak'},
  saver_used: {text: 'A streak saver helped you out. Practice today!', opens: 'next-lesson'},
  streak_lost: {text: 'Start a new streak', opens: 'streak'},
  logged_out: {text: 'Log in to see your streak', opens: 'sign-in'},
  no_data: {text: 'Open Vantu to begin', opens: 'home'},
};

/** The app is not running when the widget is drawn, so all that counts are its items and the time. */
export function describeWidget(items: WidgetItems, now: Date): WidgetFace {
  const state = stateOf(items, now);
  const {text, opens} = FACES[state];
  const hasStreak = !['streak_lost', 'logged_out', 'no_data'].includes(state);
  return {
    state,
    streak: hasStreak ? read(items.currentStreak, 0) : 0,
    text,
    link: `vantu://widget/${opens}?state=${state}`,
  };
}

function stateOf(items: WidgetItems, now: Date): WidgetState {
  if (items.isUserLoggedIn === undefined) return 'no_data';
  if (!read(items.isUserLoggedIn, false)) return 'logged_out';
  const today = getTodayDateKey(now.getTime());
  const yesterday = addDaysToDateKey(today, -1);
  const lastPlayed = read(items.lastDayPlayedISO, '');
  if (lastPlayed >= today) return 'practiced_today';
  if (read(items.currentStreak, 0) === 0) return 'not_practiced';
  if (lastPlayed === yesterday) {
    return now.getHours() >= EVENING ? 'practice_tonight' : 'not_practiced';
  }
  const rescued = read<string[]>(items.streakSaverDays, []).filter(day => day > lastPlayed);
  const missed = daysBetweenDateKeys(lastPlayed, today) - 1 - rescued.length;
  // A saver is spent only when the app is opened again.
  const isSaved = isStreakSaved(missed, read(items.streakSaversAvailable, 0));
  return isSaved ? 'saver_used' : 'streak_lost';
}

function read<T>(text: string | undefined, initial: T): T {
  return text === undefined ? initial : JSON.parse(text);
}
