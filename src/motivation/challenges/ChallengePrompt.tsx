/*
 * Lays out a full-screen modal with a picture, a title and a description in the middle and one or
 * two buttons below. It keeps no state: the owner opens and closes it with `isOpen`, and the
 * handlers inside the button props decide what follows. `children` are drawn last inside the same
 * modal, so they can cover both the text and the buttons.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {type BottomNavButton, BottomNavMain} from '@/ui/buttons/BottomNavMain';
import {useModalBottomInsetStyle} from '@/ui/navigation/useModalBottomInsetStyle';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type ChallengePromptProps = {
  isOpen: boolean;
  /**
   * Also the stem of the inner ids: "ChallengeInviteScreen" gives "ChallengeInviteScreen.Title"
   * and "ChallengeInviteScreen.Description".
   */
  testID: string;
  picture: ReactNode;
  title: string;
  description: string;
  primary: BottomNavButton;
  /**
   * Drawn as 'tertiary' unless it brings a variant of its own, which wins because it is spread
   * last. Left out, no second button is passed on.
   */
  secondary?: BottomNavButton;
  /** What lies over the prompt. */
  children?: ReactNode;
};

/** What a challenge has to say, on a screen of its own. Only the buttons leave it. */
export function ChallengePrompt({
  isOpen,
  testID,
  picture,
  title,
  description,
  primary,
  secondary,
  children,
}: ChallengePromptProps) {
  const {common} = useTheme().colors;
  const style = useModalBottomInsetStyle({
    flex: 1,
    paddingHorizontal: spacing.md,
    backgroundColor: common[50],
  });
  return (
    <ModalBase isOpen={isOpen} animationPreset="slide" statusBarTranslucent>
      <View testID={testID} accessibilityViewIsModal style={style}>
        <View style={{flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md}}>
          {picture}
          <VUText
            testID={`${testID}.Title`}
            accessibilityRole="header"
            variant="title.lg"
            color={common[700]}
            style={{textAlign: 'center'}}
          >
            {title}
          </VUText>
          <VUText
            testID={`${testID}.Description`}
            variant="body.md.default"
            color={common[700]}
            style={{textAlign: 'center'}}
          >
            {description}
          </VUText>
        </View>
        <BottomNavMain
          buttonBottomPadding={spacing.md}
          primary={primary}
          secondary={secondary && {variant: 'tertiary', ...secondary}}
        />
        {children}
      </View>
    </ModalBase>
  );
}
