import {IconButton, type IconButtonProps} from '@/ui/buttons/IconButton';

/** A picture to tap on, without a frame. */
export function IconButtonSmall(props: Omit<IconButtonProps, 'borderColor'>) {
  return <IconButton {...props} />;
}
