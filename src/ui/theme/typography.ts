/**
 * Text styles by dotted path. A family is a concrete face, or a role ("nav"; none means the body
 * role) whose face depends on the learner's language.
 */
export const typographyTokens = {
  achievements: {
    subtitle: {fontWeight: 400, fontSize: 14, lineHeight: 21},
    title: {fontWeight: 700, fontSize: 16, lineHeight: 24},
  },
  body: {
    lg: {
      default: {fontFamily: 'NotoSans-Regular', fontSize: 18, lineHeight: 28.8},
      emphasized: {
        fontFamily: 'NotoSans-SemiBold',
        fontWeight: 600,
        fontSize: 18,
        lineHeight: 28.8,
      },
    },
    md: {
      default: {fontFamily: 'NotoSans-Regular', fontWeight: 400, fontSize: 16, lineHeight: 21.6},
      emphasized: {
        fontFamily: 'NotoSans-SemiBold',
        fontWeight: 600,
        fontSize: 16,
        lineHeight: 21.6,
      },
    },
    sm: {
      default: {fontFamily: 'NotoSans-Regular', fontSize: 14, lineHeight: 21},
      emphasized: {
        fontFamily: 'NotoSans-SemiBold',
        fontWeight: 600,
        fontSize: 14,
        lineHeight: 18.9,
      },
    },
  },
  caption: {
    default: {fontFamily: 'NotoSans-Regular', fontSize: 12, lineHeight: 16.2},
    emphasized: {fontFamily: 'NotoSans-SemiBold', fontWeight: 600, fontSize: 12, lineHeight: 16.2},
  },
  display: {
    default: {fontFamily: 'Poppins', fontWeight: 'bold', fontSize: 36, lineHeight: 45},
    xl: {fontFamily: 'Poppins', fontWeight: 'bold', fontSize: 72, lineHeight: 90},
  },
  heading: {
    h1: {fontFamily: 'Poppins', fontWeight: 'bold', fontSize: 32, lineHeight: 40},
    h2: {fontFamily: 'Poppins', fontWeight: 'bold', fontSize: 29, lineHeight: 36.25},
    h3: {fontFamily: 'Poppins', fontWeight: 'bold', fontSize: 26, lineHeight: 32.5},
  },
  label: {
    lg: {fontFamily: 'NotoSans-Bold', fontWeight: 'bold', fontSize: 18, lineHeight: 27},
    md: {fontFamily: 'NotoSans-Bold', fontWeight: 'bold', fontSize: 16, lineHeight: 24},
    sm: {fontFamily: 'NotoSans-Bold', fontWeight: 'bold', fontSize: 14, lineHeight: 21},
    xl: {fontFamily: 'NotoSans-Bold', fontWeight: 'bold', fontSize: 20, lineHeight: 30},
  },
  nav: {
    active: {fontFamily: 'nav', fontWeight: 600, fontSize: 13, lineHeight: 17.55},
    emphasized: {fontFamily: 'nav', fontWeight: 600, fontSize: 12, lineHeight: 16.2},
    idle: {fontFamily: 'nav', fontSize: 12, lineHeight: 16.2},
    regular: {fontFamily: 'nav', fontWeight: 400, fontSize: 13, lineHeight: 17.55},
  },
  specialized: {
    fluency: {fontWeight: '600', fontSize: 20},
    highlight: {fontWeight: 600},
  },
  surface: {
    primary: {fontWeight: 400, fontSize: 16},
    secondary: {fontWeight: 700, fontSize: 18},
  },
  target: {
    lg: {
      default: {fontSize: 22, lineHeight: 35.2},
      emphasized: {fontWeight: 600, fontSize: 22, lineHeight: 35.2},
    },
    xl: {fontWeight: 600, fontSize: 48, lineHeight: 76.8},
    xs: {fontWeight: 600, fontSize: 14, lineHeight: 22.4},
  },
  title: {
    lg: {fontFamily: 'Poppins', fontWeight: 'bold', fontSize: 23, lineHeight: 28.75},
    md: {fontFamily: 'Poppins', fontWeight: 'bold', fontSize: 20, lineHeight: 25},
    sm: {fontFamily: 'Poppins', fontWeight: 'bold', fontSize: 18, lineHeight: 27},
  },
} as const;

/**
 * Each field is optional, yet TypeScript asks that a type share at least one of them to match. So
 * `{fontWeight: 600}` is a leaf, while a branch that holds just `default` and `emphasized` is not.
 */
type Leaf = {
  fontFamily?: string;
  fontWeight?: number | string;
  fontSize?: number;
  lineHeight?: number;
};
/**
 * A leaf ends the path with its key; a branch puts its key before each path below it, so `body`,
 * `md` and `default` join to "body.md.default". The index at the end turns the mapped object into
 * a union of these strings. A branch must not have a key named like a field of `Leaf`, or its
 * paths would stop there.
 */
type Paths<T> = {
  [K in keyof T & string]: T[K] extends Leaf ? K : `${K}.${Paths<T[K]>}`;
}[keyof T & string];

/** The dotted path of one text style, such as "body.md.default". */
export type TextVariant = Paths<typeof typographyTokens>;
export type Typography = typeof typographyTokens;

/** The text style at a path; an empty style when the path names none. */
export function getVariantStyle(typography: object, variant: string | undefined): Leaf {
  let found: unknown = typography;
  // Without a variant there are no steps, and `found` stays the whole table. That has no text
  // fields at its top level, so the result is empty as well.
  for (const step of variant?.split('.') ?? []) {
    // Stops at a name that the level lacks, such as "xxl" in "body.xxl", and at a path that goes
    // on below a plain value. `Object.hasOwn` keeps inherited names such as "toString" from
    // counting as steps.
    if (typeof found !== 'object' || found === null || !Object.hasOwn(found, step)) return {};
    found = (found as Record<string, unknown>)[step];
  }
  // The loop checks a level just before it goes deeper, so the last one is checked here:
  // "caption.default.fontSize" ends on the number 12, which is no style.
  if (typeof found !== 'object' || found === null) return {};
  // A path that ends on a branch, such as "body.md", passes the check above but has none of these
  // fields, and so gives an empty style.
  const {fontSize, fontWeight, fontFamily, lineHeight} = found as Record<string, unknown>;
  // Spreading `false` adds nothing, so a missing field stays absent instead of being set to
  // undefined. In a list of styles an undefined value would override an earlier one.
  // "specialized.fluency" gives a size of 20 and the weight '600', with no `lineHeight` key.
  return {
    ...(typeof fontSize === 'number' && {fontSize}),
    ...((typeof fontWeight === 'number' || typeof fontWeight === 'string') && {fontWeight}),
    ...(typeof fontFamily === 'string' && {fontFamily}),
    ...(typeof lineHeight === 'number' && {lineHeight}),
  };
}
