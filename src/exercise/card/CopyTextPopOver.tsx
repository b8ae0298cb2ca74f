import type {Frame} from '@/platform/device/windowSize';
import {copyText} from '@/platform/system/clipboard';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {AnchoredPopover} from '@/ui/sheets/AnchoredPopover';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type CopyTextPopOverProps = {
  text: string;
  isShowCopyPopOver: boolean;
  setIsShowCopyPopOver: (isShown: boolean) => void;
  /** The element that it points at, measured when the long press began. */
  onLongPress?: Frame;
};

/** Offers to copy a text. Closing it copies, too. */
export function CopyTextPopOver({
  text,
  isShowCopyPopOver,
  setIsShowCopyPopOver,
  onLongPress,
}: CopyTextPopOverProps) {
  const label = useText();
  const {common} = useTheme().colors;
  const copy = () => {
    void copyText(text);
    setIsShowCopyPopOver(false);
  };
  return (
    <AnchoredPopover
      testID="CopyTextPopOver"
      isVisible={isShowCopyPopOver}
      anchor={onLongPress}
      onClose={copy}
    >
      <PressableBase
        testID="CopyTextPopOver.CopyButton"
        accessibilityRole="button"
        isFullWidth={false}
        onPress={copy}
        style={{paddingHorizontal: spacing.md}}
      >
        <VUText variant="body.sm.default" color={common[50]}>
          {label('txt_copy')}
        </VUText>
      </PressableBase>
    </AnchoredPopover>
  );
}
