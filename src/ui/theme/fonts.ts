/** Family, then weight, then the name of the packaged face. */
type FaceTable = Readonly<Record<string, Readonly<Record<number, {normal: string}>>>>;
/**
 * A style may give one of these in place of a family; the learner's language then decides the real
 * one.
 */
type FontRole = 'body' | 'heading' | 'nav';
export type FontsTheme = {fontConfig: FaceTable; fonts: Readonly<Record<FontRole, string>>};

/**
 * Four faces cover the weights from 100 to 700: lighter ones share Light, and 600 falls back to
 * Medium. Numbers outside the table, such as 800, find no face.
 */
function notoFaces(family: string) {
  const light = {normal: `${family}-Light`};
  const medium = {normal: `${family}-Medium`};
  return {
    100: light,
    200: light,
    300: light,
    400: {normal: `${family}-Regular`},
    500: medium,
    600: medium,
    700: {normal: `${family}-Bold`},
  };
}

const poppins = {normal: 'Poppins'};

const FONT_CONFIG: FaceTable = {
  NotoSans: notoFaces('NotoSans'),
  NotoSansMyanmar: notoFaces('NotoSansMyanmar'),
  NotoSansThaiLooped: notoFaces('NotoSansThaiLooped'),
  Poppins: {
    100: poppins,
    200: poppins,
    300: poppins,
    400: poppins,
    500: poppins,
    600: poppins,
    700: {normal: 'Poppins-Bold'},
  },
};

const THAI_FONTS = {
  body: 'NotoSansThaiLooped',
  heading: 'NotoSansThaiLooped',
  nav: 'NotoSansThaiLooped',
};
const LATIN_FONTS = {body: 'NotoSans', heading: 'Poppins', nav: 'Poppins'};

/**
 * Just the roles differ by language; the table of faces is shared. The code must be exactly 'th'
 * to get the Thai fonts.
 */
export function createFontsTheme(nativeLanguage: string): FontsTheme {
  return {fontConfig: FONT_CONFIG, fonts: nativeLanguage === 'th' ? THAI_FONTS : LATIN_FONTS};
}

/**
 * For weights given as strings. One that is not listed, such as '400' or 'normal', counts as 400.
 */
const WEIGHT_WORDS: Record<string, number> = {
  bold: 700,
  700: 700,
  semibold: 600,
  600: 600,
  500: 500,
  300: 300,
  200: 200,
  100: 100,
};

export type FontWeight = number | string;

/**
 * The face for a family or role at a weight. A face of the table carries its weight itself; for
 * anything else the platform picks the weight.
 */
export function resolveFontFamily(
  {fontConfig, fonts}: FontsTheme,
  fontFamily?: string,
  fontWeight?: FontWeight,
): {fontFamily: string; fontWeight?: FontWeight} {
  // A number is taken as it is, without rounding to a listed weight: 650 later finds no face.
  const weight =
    typeof fontWeight === 'number' ? fontWeight : (WEIGHT_WORDS[fontWeight ?? ''] ?? 400);
  const name = fontFamily ?? 'body';
  const family = Object.hasOwn(fonts, name) ? fonts[name as FontRole] : name;
  // For a Thai learner 'nav' at 600 becomes 'NotoSansThaiLooped' and then
  // 'NotoSansThaiLooped-Medium'. A concrete face such as 'NotoSans-Bold' is no key here and gives
  // undefined.
  const face = Object.hasOwn(fontConfig, family) ? fontConfig[family]?.[weight] : undefined;
  // Without a face, the weight goes back as the caller gave it, not as the number looked up.
  return face ? {fontFamily: face.normal} : {fontFamily: family, fontWeight};
}
