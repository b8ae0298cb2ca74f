import {type StyleProp, View, type ViewStyle} from 'react-native';
import {CrownIcon} from '@/curriculum/badges/CrownIcon';
import {spacing} from '@/ui/theme/tokens';
import {FlashingAnimation} from './FlashingAnimation';

type LivesMiniViewProps = {
  numberOfLives?: number;
  style?: StyleProp<ViewStyle>;
  /** The last crown of an exam blinks. */
  isExam?: boolean;
};

export function LivesMiniView({numberOfLives = 0, style, isExam}: LivesMiniViewProps) {
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={`${Math.min(3, numberOfLives)}/3`}
      style={[{flexDirection: 'row', alignItems: 'center', height: 40, gap: spacing.xs}, style]}
    >
      {[0, 1, 2].map(slot =>
        slot === 0 && isExam && numberOfLives === 1 ? (
          <View key="life-1">
            <CrownIcon size="medium" isActive={false} />
            <FlashingAnimation styles={{position: 'absolute'}}>
              <CrownIcon size="medium" isActive />
            </FlashingAnimation>
          </View>
        ) : (
          <CrownIcon key={`life-${slot + 1}`} size="medium" isActive={numberOfLives > slot} />
        ),
      )}
    </View>
  );
}
