import type {TextStyle, ViewStyle} from 'react-native';
import {colorTokens} from './colors';
import {radius, spacing} from './tokens';

type ButtonLook = {
  backgroundColor: string;
  textColor: string;
  /** Where it differs from that of the button's size. */
  font?: Pick<TextStyle, 'fontFamily' | 'fontSize' | 'fontWeight' | 'lineHeight'>;
  borderColor?: string;
  borderWidth?: number;
  borderRadius: number;
  minHeight: number;
  paddingHorizontal: number;
  paddingVertical: number;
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
const plain = {...shape, backgroundColor: background[0], textColor: common[550]};

export const buttonTokens = {
  default: {...plain, borderWidth: 0},
  disabled: {...plain, backgroundColor: primary[100], textColor: common[900]},
  error: filled(error[400]),
  game: filled(primary[500]),
  ghost: {...plain, textColor: common[900], borderColor: background[900], borderWidth: 1},
  gray: {...plain, backgroundColor: background[300], textColor: background[900]},
  introScreen: {...plain, textColor: common[700], borderWidth: 0},
  main: filled(primary[500]),
  pale: {...plain, backgroundColor: background[100], textColor: background[600]},
  primary: filled(primary[500]),
  promotion: filled(primary[500]),
  quitModalButton: {...plain, borderWidth: 0, paddingBottom: 0},
  secondary: plain,
  social: {...plain, textColor: common[700], borderColor: background[50], borderWidth: 2},
  success: filled(success[550]),
  tertiary: {...plain, borderColor: background[100], borderWidth: 2},
  warning: filled(info[450]),
} satisfies Record<string, ButtonLook>;

/** How a button looks that can't be pressed yet, whatever its own variant. */
export type DisabledLook = 'disabled' | 'gray' | 'pale';
export type ButtonVariant = Exclude<keyof typeof buttonTokens, 'gray' | 'pale'>;
export type ButtonTokens = Readonly<Record<keyof typeof buttonTokens, ButtonLook>>;

/** The styles of a button and its label; both empty for a variant that is not in the table. */
export function getButtonVariantStyle(
  tokens: ButtonTokens,
  variant: ButtonVariant | DisabledLook,
): {buttonStyle: ViewStyle; textStyle: TextStyle} {
  const look: ButtonLook | undefined = tokens[variant];
  if (!look) return {buttonStyle: {}, textStyle: {}};
  const {textColor, font, ...buttonStyle} = look;
  return {buttonStyle, textStyle: {...font, color: textColor}};
}
