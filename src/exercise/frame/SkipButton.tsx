import {VUButton} from '@/ui/buttons/VUButton';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';

type SkipButtonProps = {
  label: string;
  buttonAction: () => void;
  isTrial: boolean;
  gameWidth?: number;
};

/** Leaves the trial lesson; beside the dots it is narrower. */
export function SkipButton({label, buttonAction, isTrial, gameWidth = 0}: SkipButtonProps) {
  const {common} = useTheme().colors;
  return (
    <VUButton
      testID="GameSkipButton"
      onPress={buttonAction}
      style={{
        width: isTrial ? 81 : gameWidth / 3,
        marginRight: spacing.sm,
        padding: spacing.sm,
        backgroundColor: common[50],
        borderColor: common[50],
      }}
      textStyle={{fontSize: 15, fontWeight: '400'}}
    >
      {label}
    </VUButton>
  );
}
