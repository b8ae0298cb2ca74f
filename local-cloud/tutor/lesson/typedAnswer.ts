import {levenshteinDistance} from '@/speaking/comparison/similarity';
import type {TutorPhrase} from '../../../sample-course/lib/tutorScript';
import {LATIN, plain, THAI} from './spellings';

type Written = Pick<TutorPhrase, 'th' | 'ro'>;

/** What polite people say before and after everything else. */
const GREETING: Written = {th: 'สวัสดี', ro: 'sà-wàt-dii'};
const THANKS: Written = {th: 'ขอบคุณ', ro: 'khɔ̀ɔp-khun'};

/** Which of the phrases a learner has typed, in Thai or in Latin letters. */
export function findTyped(text: string, phrases: readonly TutorPhrase[]): TutorPhrase | null {
  const isThai = /\p{Script=Thai}/u.test(text);
  const {formsOf, isLike} = isThai ? THAI : LATIN;
  const lettersOf = ({th, ro}: Written) => plain(isThai ? th : ro);
  const typed = plain(text);
  const [full, short] = formsOf(typed);

  const findAmong = (candidates: readonly TutorPhrase[]): TutorPhrase | undefined => {
    const found = candidates.flatMap(phrase => {
      const letters = lettersOf(phrase);
      const [expected, shortExpected] = formsOf(letters);
      if (!isLike(full, expected) && !isLike(short, shortExpected)) return [];
      return {
        phrase,
        difference: levenshteinDistance(short, shortExpected),
        // Among equals the optional words tell which of them it was.
        optional: levenshteinDistance(typed, letters),
      };
    });
    found.sort((a, b) => a.difference - b.difference || a.optional - b.optional);
    return found[0]?.phrase;
  };

  const found = findAmong(phrases);
  if (found) return found;
  const isCourteous = [GREETING, THANKS].some(words =>
    short.includes(formsOf(lettersOf(words))[1]),
  );
  return (isCourteous && findAmong(phrases.flatMap(withCourtesies))) || null;
}

const withCourtesies = (phrase: TutorPhrase): TutorPhrase[] =>
  [
    [GREETING, phrase],
    [phrase, THANKS],
    [GREETING, phrase, THANKS],
  ].map(parts => ({
    ...phrase,
    th: parts.map(({th}) => th).join(' '),
    ro: parts.map(({ro}) => ro).join(', '),
  }));
