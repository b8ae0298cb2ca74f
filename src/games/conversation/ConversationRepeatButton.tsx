import type {ImageSourcePropType} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {icon} from '@/ui/theme/tokens';

export function ConversationRepeatButton({
  onPress,
  source,
}: {
  onPress: () => void;
  source: ImageSourcePropType;
}) {
  return (
    <PressableBase
      testID="IconButtonCircleStroke.Pressable"
      accessibilityRole="button"
      accessibilityLabel="repeat"
      isFullWidth={false}
      onPress={onPress}
      style={{alignSelf: 'center'}}
    >
      <ImageBase
        source={source}
        alt="circle stroke button icon"
        style={{width: icon.xxxl, height: icon.xxxl}}
      />
    </PressableBase>
  );
}
