import {levenshteinDistance} from '@/speaking/comparison/similarity';
import type {TutorPhrase} from '../../../sample-course/lib/tutorScript';

/** A typing mistake in every fourth letter is no other answer. */
const LARGEST_DIFFERENCE = 0.25;
const POLITE_ENDINGS = /(นะ)?(ครับ|คับ|ค่ะ|คะ)/g;
const POLITE_ENDINGS_IN_LATIN = /\b(na )?(kh?r?[au]p|kh?a)\b/g;

/** The phrase that a learner has typed, in Thai or in Latin letters. */
export function findTyped(text: string, phrases: readonly TutorPhrase[]): TutorPhrase | null {
  const isThai = /\p{Script=Thai}/u.test(text);
  const found = phrases.find(({th, ro}) =>
    isThai ? isLike(thaiLetters(text), thaiLetters(th)) : isLike(consonants(text), consonants(ro)),
  );
  return found ?? null;
}

function isLike(typed: string, expected: string): boolean {
  return levenshteinDistance(typed, expected) <= LARGEST_DIFFERENCE * expected.length;
}

const thaiLetters = (text: string) =>
  text.replace(/[^\p{Script=Thai}]/gu, '').replace(POLITE_ENDINGS, '');

/** Everybody writes the vowels in another way, and few write the tones or hear "kh" from "k". */
const consonants = (text: string) =>
  text
    .normalize('NFD')
    .toLowerCase()
    .replace(/\p{M}/gu, '')
    .replace(POLITE_ENDINGS_IN_LATIN, '')
    .replace(/([kptc])h/g, '$1')
    .replaceAll('g', 'k')
    .replaceAll('nk', 'n')
    .replace(/[^bcdfjklmnprstw]/g, '');
