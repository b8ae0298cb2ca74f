import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import {BottomStrip} from '@/exercise/frame/BottomStrip';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {spacing} from '@/ui/theme/tokens';

type PlanFrameProps = {
  /** The start of the identifiers of its parts. */
  testID: string;
  onBack: () => void;
  children: ReactNode;
  footer?: ReactNode;
  buttonText: string;
  buttonTestID: string;
  onPress: () => void;
};

/** A screen of the plan: its content scrolls, the way on stays in reach. */
export function PlanFrame({
  testID,
  onBack,
  children,
  footer,
  buttonText,
  buttonTestID,
  onPress,
}: PlanFrameProps) {
  return (
    <View testID={testID} style={{flex: 1}}>
      <TopAppBar
        testID={`${testID}.TopAppBar`}
        leadingImage={ImageAssets.NEW_ICON_CLOSE}
        onBackBtnPress={onBack}
      />
      <ScrollView
        testID={`${testID}.ScrollView`}
        style={{flex: 1}}
        contentContainerStyle={{
          paddingHorizontal: spacing.md,
          // Tall letters reach above their line, and the list would cut them off.
          paddingTop: spacing.sm,
          paddingBottom: spacing.lg,
        }}
      >
        {children}
      </ScrollView>
      <BottomStrip style={{padding: spacing.base, gap: spacing.sm}}>
        {footer}
        <ButtonLarge testID={buttonTestID} onPress={onPress}>
          {buttonText}
        </ButtonLarge>
      </BottomStrip>
    </View>
  );
}
