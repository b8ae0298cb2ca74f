import type {ImageSourcePropType} from 'react-native';
import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon, radius} from '../theme/tokens';
import {PressableBase} from './PressableBase';

type IconButtonCircleStrokeProps = {
  image?: ImageSourcePropType;
  onPress?: () => void;
  testID?: string;
  /** What a screen reader says. */
  label?: string;
};

export function IconButtonCircleStroke({
  image,
  onPress,
  testID,
  label,
}: IconButtonCircleStrokeProps) {
  const {common, neutralsLight} = useTheme().colors;
  return (
    <PressableBase
      testID={testID && `${testID}.button`}
      accessibilityRole="button"
      accessibilityLabel={label}
      isFullWidth={false}
      onPress={onPress}
      style={{
        alignItems: 'center',
        justifyContent: 'center',
        width: icon.xxxl,
        height: icon.xxxl,
        borderWidth: 2,
        borderColor: neutralsLight[200],
        borderRadius: radius.md,
        backgroundColor: common[50],
      }}
    >
      {image ? (
        <ImageBase source={image} alt="icon" style={{width: icon.lg, height: icon.lg}} />
      ) : null}
    </PressableBase>
  );
}
