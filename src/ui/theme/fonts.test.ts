/*
 * Checks which packaged face a text ends up with, without rendering: a variant's style is looked
 * up first, then its family and weight are resolved for a language.
 */
import {createFontsTheme, resolveFontFamily} from './fonts';
import {getVariantStyle, typographyTokens} from './typography';

/**
 * The default of '400' is the one that `VUText` uses, so these faces are those on the screen.
 */
const faceOf = (variant: string | undefined, language: string) => {
  const {fontFamily, fontWeight} = getVariantStyle(typographyTokens, variant);
  return resolveFontFamily(createFontsTheme(language), fontFamily, fontWeight ?? '400');
};

// `label.lg` names a concrete face, which is no family of the table, and so stays the same even
// for Thai.
test.each([
  ['label.lg', 'th', 'NotoSans-Bold'],
  ['nav.active', 'th', 'NotoSansThaiLooped-Medium'],
  ['nav.active', 'en', 'Poppins'],
  ['title.sm', 'th', 'Poppins-Bold'],
  ['achievements.title', 'en', 'NotoSans-Bold'],
  ['specialized.fluency', 'th', 'NotoSansThaiLooped-Medium'],
  [undefined, 'th', 'NotoSansThaiLooped-Regular'],
  // A branch and a wrong name count as no variant.
  ['body.md', 'en', 'NotoSans-Regular'],
  ['body.xxl', 'en', 'NotoSans-Regular'],
])('%s for a learner who speaks %s is set in %s', (variant, language, face) => {
  expect(faceOf(variant, language).fontFamily).toBe(face);
});

test('a weight without a face of its own is left to the platform', () => {
  const fonts = createFontsTheme('en');
  expect(resolveFontFamily(fonts, 'NotoSans', 650)).toEqual({
    fontFamily: 'NotoSans',
    fontWeight: 650,
  });
  // The word counts as 600, which has the medium face; the weight is then dropped.
  expect(resolveFontFamily(fonts, 'NotoSans', 'semibold')).toEqual({fontFamily: 'NotoSans-Medium'});
});
