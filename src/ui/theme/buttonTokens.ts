/*
 * Derives the looks of all buttons from shared colours, radii and spacings, and turns a chosen one
 * into React Native styles. Entries spread a common shape first and then state what differs, so a
 * later key wins. The types of the variants come from the tables' own keys, and
 * `getButtonVariantStyle` takes its table as an argument, which lets it read `buttonTokens` and
 * `disabledLooks` alike.
 */
import type {TextStyle, ViewStyle} from 'react-native';
import {colorTokens} from './colors';
import {radius, spacing} from './tokens';

type ButtonLook = {
  backgroundColor: string;
  textColor: string;
  borderColor?: string;
  borderWidth?: number;
  borderRadius: number;
  minHeight: number;
  paddingHorizontal: number;
  paddingVertical: number;
  /**
   * Wins over `paddingVertical` at the lower edge: `quitModalButton` sets 0 here and still keeps 8
   * above its label.
   */
  paddingBottom?: number;
};

const {background, common, error, info, primary, success} = colorTokens;
const shape = {
  borderRadius: radius.md,
  minHeight: 48,
  paddingHorizontal: spacing.md,
  paddingVertical: spacing.sm,
};
const filled = (backgroundColor: string) => ({...shape, backgroundColor, textColor: common[50]});
const plain = {...shape, backgroundColor: background[0], textColor: common[900]};

/**
 * `satisfies` checks each entry but keeps the exact keys, so a new entry becomes a `ButtonVariant`
 * at once.
 */
export const buttonTokens = {
  default: {...plain, borderWidth: 0},
  /** Of every disabled button, whatever its own variant. */
  disabled: {...plain, backgroundColor: primary[100]},
  error: filled(error[400]),
  game: filled(primary[500]),
  ghost: {...plain, borderColor: background[900], borderWidth: 1},
  introScreen: {...plain, borderWidth: 0},
  main: filled(primary[500]),
  primary: filled(primary[500]),
  promotion: filled(primary[500]),
  quitModalButton: {...plain, textColor: background[600], borderWidth: 0, paddingBottom: 0},
  secondary: plain,
  social: {...plain, borderColor: background[50], borderWidth: 2},
  success: filled(success[550]),
  tertiary: {...plain, textColor: common[550], borderColor: background[100], borderWidth: 2},
  warning: filled(info[450]),
} satisfies Record<string, ButtonLook>;

export type ButtonVariant = keyof typeof buttonTokens;
export type ButtonTokens = Readonly<Record<ButtonVariant, ButtonLook>>;

/** Buttons that wait for the learner stay opaque while they can't be pressed. */
export const disabledLooks = {
  gray: {...plain, backgroundColor: background[300], textColor: background[900]},
  // A lighter label couldn't be read.
  pale: {...plain, backgroundColor: background[100], textColor: background[600]},
} satisfies Record<string, ButtonLook>;

export type DisabledLook = keyof typeof disabledLooks;

/** The styles of a button and its label; both empty for a variant that is not in the table. */
export function getButtonVariantStyle<Variant extends string>(
  tokens: Readonly<Record<Variant, ButtonLook>>,
  variant: Variant,
): {buttonStyle: ViewStyle; textStyle: TextStyle} {
  // Widened by hand to allow undefined: a name cast to `Variant` may be missing at run time, and
  // the destructuring below would then throw.
  const look: ButtonLook | undefined = tokens[variant];
  if (!look) return {buttonStyle: {}, textStyle: {}};
  // `textColor` is no style of a view, so it is split off and becomes the label's `color`; what
  // remains can go to the view as it stands.
  const {textColor, ...buttonStyle} = look;
  return {buttonStyle, textStyle: {color: textColor}};
}
