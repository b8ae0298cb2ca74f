/**
 * Turns Thai in Latin letters into the phonemes of eSpeak NG's table for Shan, in its notation:
 * "khâao" becomes "kha:5a:2u".
 */
export function thaiPhonemes(transcript: string): string {
  const words = transcript
    .toLowerCase()
    .split(/[\s.,!?]+/)
    .filter(Boolean);
  return `[[${words.map(word => word.split('-').map(syllable).join('')).join(' ')}]]`;
}

/** By the accent over the vowel; the middle tone has none. */
const TONES: Record<string, string> = {
  '\u0300': '2',
  '\u0302': '5',
  '\u0301': '4',
  '\u030c': '1',
};
const MIDDLE = '3';
const FALLING = '5';
const LOW = '2';

// Longer spellings stand before those that they begin with.
const INITIALS = [
  ...['kh', 'ph', 'th'].map(sound => [sound, sound] as const),
  ['ch', 'tSh'],
  ['ng', 'N'],
  ['j', 'tS;'],
  ['y', 'j'],
  ...[...'kptbdmnfshlrw'].map(sound => [sound, sound] as const),
] as const;

/** Each vowel's spelling, its sound, and the glide that ends it. */
const VOWELS = [
  ['ɯai', 'W@', 'j'],
  ['uai', 'u@', 'j'],
  ['iao', 'i@', 'w'],
  ['aao', 'a:', 'u'],
  ['aai', 'a:', 'i'],
  ['ɛɛo', 'E:', 'u'],
  ['eeo', 'e:', 'u'],
  ['eo', 'e', 'u'],
  ['ooi', 'o:', 'i'],
  ['ɔɔi', 'O:', 'i'],
  ['ɔi', 'O', 'i'],
  ['əəi', '@:', 'i'],
  ['iu', 'i', 'u'],
  ['ui', 'u', 'i'],
  ['ai', 'a', 'i'],
  ['ao', 'a', 'u'],
  ['ia', 'i@', ''],
  ['ɯa', 'W@', ''],
  ['ua', 'u@', ''],
  ['aa', 'a:', ''],
  ['ii', 'i:', ''],
  ['ɯɯ', 'W:', ''],
  ['uu', 'u:', ''],
  ['ee', 'e:', ''],
  ['ɛɛ', 'E:', ''],
  ['oo', 'o:', ''],
  ['ɔɔ', 'O:', ''],
  ['əə', '@:', ''],
  ['a', 'a', ''],
  ['i', 'i', ''],
  ['ɯ', 'W', ''],
  ['u', 'u', ''],
  ['e', 'e', ''],
  ['ɛ', 'E', ''],
  ['o', 'o', ''],
  ['ɔ', 'O', ''],
  ['ə', '@', ''],
] as const;

const FINALS: Record<string, string> = {
  '': '',
  p: 'p',
  t: 't',
  k: 'k',
  m: 'm',
  n: 'n',
  ng: 'N',
};

function syllable(text: string): string {
  const letters = [...text.normalize('NFD')];
  const tone = letters.map(letter => TONES[letter]).find(Boolean) ?? MIDDLE;
  let rest = letters.filter(letter => !TONES[letter]).join('');
  let initial = '';
  for (;;) {
    const found = INITIALS.find(([spelling]) => rest.startsWith(spelling));
    if (!found) break;
    initial += found[1];
    rest = rest.slice(found[0].length);
  }
  const vowel = VOWELS.find(([spelling]) => rest.startsWith(spelling));
  const final = vowel && FINALS[rest.slice(vowel[0].length)];
  if (!vowel || final === undefined) throw new Error(`"${text}" is no Thai syllable`);
  const [, sound, glide] = vowel;
  // A word can't begin with a vowel; the throat closes first.
  return (initial || '?') + withTone(sound, tone) + glide + final;
}

/** The table has no falling tone for long vowels; saying the vowel twice lets it fall. */
function withTone(sound: string, tone: string): string {
  const isLong = sound.endsWith(':');
  return tone === FALLING && isLong ? `${sound[0]}${FALLING}${sound[0]}${LOW}` : sound + tone;
}
