import {levenshteinDistance} from '@/speaking/comparison/similarity';

/** How texts in one kind of letters are compared, once they are `plain`. */
interface Spelling {
  /** What counts of a text, with and without what everybody may add. */
  formsOf: (text: string) => [full: string, short: string];
  isLike: (typed: string, expected: string) => boolean;
}

/**
 * Latin letters lose their tones, polite words stand alone, as in "sawasdee ka", and that of men is written
 * in one way.
 */
export const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/(?<=[a-z]{2})(?=(kh?ah?|kh?r?[au]h?[pb])\b)/g, ' ')
    .replace(/\bkh?r[au]h?[pb]\b/g, 'khrap');

/** "I", polite words and others that soften: everybody adds and leaves them out as they like. */
const OPTIONAL =
  /ครับผม|ครับ|คับ|ค่ะ|คะ|จ้ะ|จ้า|นะ|แหละ|ดิฉัน|ฉัน|ผม|เรา|มัน|หน่อย|เลย|เถอะ|ดีกว่า|ดีไหม|ได้ไหม|ก็ได้|(?:ด้วย)?กัน(?:ไหม)?|กับ|อยู่|ที่|ตอน|ประมาณ|สัก|จะ|(?<!ไว้)ก่อน|(?<!ขอบ)คุณหมอ|หมอ|ๆ/g;
const DIGITS = ['ศูนย์', 'หนึ่ง', 'สอง', 'สาม', 'สี่', 'ห้า', 'หก', 'เจ็ด', 'แปด', 'เก้า'];

export const THAI: Spelling = {
  formsOf(text) {
    const letters = text
      .replaceAll('เเ', 'แ')
      .replace(/([่-๋]?)(?:ํ([่-๋]?)า|ำ([่-๋]))/g, '$1$2$3ำ')
      .replace(/\d/g, digit => DIGITS[Number(digit)] ?? '')
      .replace(/[^\p{Script=Thai}]/gu, '')
      .replace(/นึง/g, 'หนึ่ง')
      .replace(/นิดหนึ่ง/g, 'นิดหน่อย')
      .replace(/จัง/g, 'มาก')
      .replace(/ทาน/g, 'กิน')
      .replace(/มั้ย|มั๊ย|ไม๊|ไหม๊/g, 'ไหม')
      .replace(/เท่าไหร่/g, 'เท่าไร')
      .replace(/^หวัดดี/, 'สวัสดี');
    return [letters, letters.replace(OPTIONAL, '')];
  },
  /**
   * Forgives a typing mistake; with more of them "two" would be "three", and "far" would be "near".
   * Long texts may have two, but never three, for "not" has no more letters.
   */
  isLike(typed, expected) {
    const most = expected.length < 20 ? 1 : 2;
    return (
      Math.abs(typed.length - expected.length) <= most &&
      levenshteinDistance(typed, expected) <= most
    );
  },
};

/** "Kap kun" is no polite word, but "thank you". */
const OPTIONAL_IN_LATIN =
  /\b(khrap|kh?[au][pb](?!\W*kh?[ou]+n\b)|ph?om|(di)?chan|(du[ae][iy][ -]?)?[kg]an|l[eoəu]+[iy]|lae(?=\W*(khrap|kh?ah?)?\W*$)|(kh?a|na)h?(?=\W*$))\b/g;
/** They may also be a syllable of a word, as in "ka fae". */
const POLITE_OR_SYLLABLE = /\b(kh?a|na)h?\b/g;
const DIGITS_IN_LATIN = ['sun', 'nung', 'song', 'sam', 'si', 'ha', 'hok', 'chet', 'paet', 'kao'];

export const LATIN: Spelling = {
  formsOf(text) {
    const words = text
      .replace(/\d/g, digit => ` ${DIGITS_IN_LATIN[Number(digit)]} `)
      .replace(OPTIONAL_IN_LATIN, '');
    return [soundsOf(words), soundsOf(words.replace(POLITE_OR_SYLLABLE, ''))];
  },
  /** A single consonant tells "three" from "two", or is the whole "not". */
  isLike: (typed, expected) => typed === expected,
};

/**
 * Everybody writes the vowels in another way, and few hear "kh" from "k", "b" from "p" or "ch" from
 * "j". So only the consonants count, but of "mai" there would be too few to tell it from "my".
 */
function soundsOf(text: string): string {
  const sounds = text
    .replace(/\b(maa?[kg]) \1\b/, '$1')
    .replace(/\ba(o|w|u|ow)\b/g, 'w') // "ao" has no other consonant
    .replace(/(?<=\bsawa)s?(?=d)/, 't') // "sawasdee", "sawadee"
    .replace(/c(?!h)|g/g, 'k')
    .replaceAll('j', 'c')
    .replace(/([kptc])h/g, '$1')
    .replaceAll('b', 'p')
    .replace(/d(?![aeiouɔəɛɯ])/g, 't') // "nid", "dtrong"
    .replace(/(\p{L})\P{L}*\1/gu, '$1') // "kaffae", "wanni"
    .replaceAll('nk', 'n')
    .replace(/(?<=[aeiouɔəɛɯ])[rw](?![aeiouɔəɛɯ])/g, '') // "khaw", "khor": they only lengthen it
    .replace(/h(?![aeiouɔəɛɯ])/g, ''); // "mah"
  const consonants = sounds.replace(/[^cdfhklmnprstw]/g, '');
  return consonants.length > 1
    ? consonants
    : sounds
        .replace(/ue|eu|ɯ/g, 'u')
        .replace(/y/g, 'i')
        .replace(/\P{L}/gu, '');
}
