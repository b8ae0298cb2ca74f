import {useState} from 'react';
import {View} from 'react-native';
import {isIOS} from '@/platform/platformConstant';
import {BottomNavMain} from '@/ui/buttons/BottomNavMain';
import {useModalBottomInsetStyle} from '@/ui/navigation/useModalBottomInsetStyle';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {CrateRewardRive} from './CrateRewardRive';
import type {RewardCrateConfig} from './rewardCrates';

type RewardScreenProps = Pick<RewardCrateConfig, 'labels' | 'riveInputs'> & {
  isVisible: boolean;
  animationName?: RewardCrateConfig['animationName'];
  onContinue: () => void;
  onDismiss?: () => void;
};

/** Opens one crate. The way on is its button, which waits for the crate. */
export function RewardScreen({
  isVisible,
  labels,
  animationName,
  riveInputs,
  onContinue,
  onDismiss,
}: RewardScreenProps) {
  const {common} = useTheme().colors;
  const [openedCrate, setOpenedCrate] = useState<string>();
  const isEnabled = !animationName || openedCrate === animationName;
  const style = useModalBottomInsetStyle({
    flex: 1,
    backgroundColor: common[50],
    paddingHorizontal: spacing.md,
  });

  return (
    <ModalBase
      isOpen={isVisible}
      animationPreset="slide"
      statusBarTranslucent
      onDismiss={
        isIOS
          ? () => {
              setOpenedCrate(undefined);
              onDismiss?.();
            }
          : undefined
      }
    >
      <View testID="RewardScreen" accessibilityViewIsModal style={style}>
        <View style={{height: '10%'}} />
        <View style={{flex: 1, alignItems: 'center'}}>
          {animationName ? (
            <CrateRewardRive
              key={animationName}
              animationName={animationName}
              riveInputs={riveInputs}
              onAnimationEnd={() => setOpenedCrate(animationName)}
            />
          ) : null}
          <View style={{gap: spacing.sm, marginTop: spacing.lg}}>
            <VUText variant="label.lg" color={common[700]} style={{textAlign: 'center'}}>
              {labels.title}
            </VUText>
            <VUText variant="body.md.default" color={common[700]} style={{textAlign: 'center'}}>
              {labels.description}
            </VUText>
          </View>
        </View>
        <BottomNavMain
          buttonBottomPadding={spacing.md}
          primary={{
            text: labels.continueButton,
            variant: 'primary',
            testID: 'RewardScreen.ContinueButton',
            disabled: !isEnabled,
            disabledLook: 'pale',
            onPress: onContinue,
          }}
        />
      </View>
    </ModalBase>
  );
}
