import {levenshteinDistance} from '@/speaking/comparison/similarity';
import type {TutorPhrase} from '../../../sample-course/lib/tutorScript';

/** "I", polite words and others that soften: everybody adds and leaves them out as they like. */
const OPTIONAL = /ครับผม|ครับ|คับ|ค่ะ|คะ|จ้ะ|จ้า|นะ|ดิฉัน|ฉัน|ผม|หน่อย|เลย|เถอะ|ดีกว่า|ดีไหม|ได้ไหม|อยู่|ที่|กับ|ๆ/g;
const OPTIONAL_IN_LATIN = /\b(kh?r?[au][pb]|kh?a|na|ph?om|(di)?chan)\b/g;
const DIGITS = ['ศูนย์', 'หนึ่ง', 'สอง', 'สาม', 'สี่', 'ห้า', 'หก', 'เจ็ด', 'แปด', 'เก้า'];

/** Which of the phrases a learner has typed, in Thai or in Latin letters. */
export function findTyped(text: string, phrases: readonly TutorPhrase[]): TutorPhrase | null {
  const isThai = /\p{Script=Thai}/u.test(text);
  const typed = clean(text);
  const found = phrases
    .map(phrase => ({phrase, expected: clean(isThai ? phrase.th : phrase.ro)}))
    .filter(({expected}) => (isThai ? isLikeThai : isLikeLatin)(typed, expected))
    // The optional words tell which of them it was.
    .map(({phrase, expected}) => ({phrase, difference: levenshteinDistance(typed, expected)}))
    .toSorted((a, b) => a.difference - b.difference);
  return found[0]?.phrase ?? null;
}

/** Latin letters lose their tones, and Thai ones that look the same are written in one way. */
const clean = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replaceAll('เเ', 'แ')
    .replace(/([่-๋]?)(?:ํ([่-๋]?)า|ำ([่-๋]))/g, '$1$2$3ำ');

/** Forgives a typing mistake; with more of them "two" would be "three", and "far" would be "near". */
function isLikeThai(typed: string, expected: string): boolean {
  const [all, others] = [typed, expected].map(thaiLetters) as [string, string];
  const isLike = (a: string, b: string) =>
    levenshteinDistance(a, b) <= Math.max(1, Math.floor(b.length / 10));
  return isLike(all, others) || isLike(all.replace(OPTIONAL, ''), others.replace(OPTIONAL, ''));
}

const thaiLetters = (text: string) =>
  text
    .replace(/\d/g, digit => DIGITS[Number(digit)] ?? '')
    .replace(/[^\p{Script=Thai}]/gu, '')
    .replace(/นึง/g, 'หนึ่ง')
    .replace(/นิดหนึ่ง/g, 'นิดหน่อย')
    .replace(/จัง/g, 'มาก')
    .replace(/ทาน/g, 'กิน');

function isLikeLatin(typed: string, expected: string): boolean {
  const [some, others] = [typed, expected].map(consonants) as [string, string];
  return levenshteinDistance(some, others) <= Math.floor(others.length / 6);
}

/** Everybody writes the vowels in another way, and few hear "kh" from "k" or "b" from "p". */
const consonants = (text: string) =>
  text
    .replace(OPTIONAL_IN_LATIN, '')
    .replace(/([kptc])h/g, '$1')
    .replaceAll('g', 'k')
    .replaceAll('nk', 'n')
    .replaceAll('b', 'p')
    .replace(/(?<=[aeiouɔəɛɯ])[rw](?![aeiouɔəɛɯ])/g, '') // "khaw", "khor": they only lengthen it
    .replace(/[^cdfjklmnprstw]/g, '');
