import {BottomSheetOptions, type BottomSheetOptionsProps} from './BottomSheetOptions';

type LearnBottomSheetOptionsProps = Pick<
  BottomSheetOptionsProps,
  'title' | 'subtitle' | 'content' | 'children' | 'primaryBtnText' | 'secondaryBtnText' | 'variant'
> & {onPress?: () => void; onClose?: () => void};

/** A notice that is open for as long as it is mounted. */
export function LearnBottomSheetOptions({
  onPress,
  onClose,
  variant = 'basic',
  ...rest
}: LearnBottomSheetOptionsProps) {
  return (
    <BottomSheetOptions
      {...rest}
      isOpen
      variant={variant}
      onPrimaryBtnPress={onPress}
      onClose={() => onClose?.()}
    />
  );
}
