import {View} from 'react-native';
import {namedImages} from '@/images/namedImages';
import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon, radius, spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';
import {ButtonBase} from './ButtonBase';

export function ButtonIconText({
  text,
  onPress,
  showIcon = false,
  testID,
}: {
  text?: string;
  onPress?: () => void;
  showIcon?: boolean;
  testID?: string;
}) {
  const {blueLight} = useTheme().colors;
  return (
    <ButtonBase
      testID={testID}
      onPress={onPress}
      style={{
        alignSelf: 'center',
        backgroundColor: blueLight[50],
        borderRadius: radius.sm,
        padding: spacing.sm,
        marginTop: spacing.base,
        marginBottom: spacing.xs,
      }}
    >
      <View style={{flexDirection: 'row', alignItems: 'center'}}>
        {showIcon ? (
          <ImageBase
            source={namedImages.IC_ARROW_REDO_OUTLINE}
            alt="redo button icon"
            style={{width: icon.md, height: icon.md, marginRight: spacing.sm}}
          />
        ) : null}
        <VUText variant="label.md" color={blueLight[700]} isInRow>
          {text}
        </VUText>
      </View>
    </ButtonBase>
  );
}
