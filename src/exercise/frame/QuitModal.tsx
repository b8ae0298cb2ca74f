import {View} from 'react-native';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type QuitModalProps = {
  testID: string;
  title: string;
  message: string;
  buttonText: string;
  secondaryButtonText: string;
  onButtonPress: () => void;
  /** Runs after every dismissal, too. */
  onSecondaryButtonPress: () => void;
  isShowQuitModal: boolean;
};

/** Asks whether to leave. */
export function QuitModal({
  testID,
  title,
  message,
  buttonText,
  secondaryButtonText,
  onButtonPress,
  onSecondaryButtonPress,
  isShowQuitModal,
}: QuitModalProps) {
  const {background, common} = useTheme().colors;
  return (
    <VUBottomSheet
      isOpen={isShowQuitModal}
      onClose={onSecondaryButtonPress}
      testID={testID}
      backdropColor={common[900]}
      contentBackgroundColor={background[0]}
      contentStyle={{padding: spacing.md}}
    >
      <VUText variant="title.sm" color={common[700]} accessibilityRole="header">
        {title}
      </VUText>
      <VUText variant="body.md.default" color={common[550]} style={{marginVertical: spacing.sm}}>
        {message}
      </VUText>
      <View style={{marginTop: spacing.sm, gap: spacing.xs}}>
        <ButtonLarge variant="primary" testID="QuitModal.QuitButton" onPress={onButtonPress}>
          {buttonText}
        </ButtonLarge>
        <ButtonLarge
          variant="default"
          testID="QuitModal.CancelButton"
          onPress={onSecondaryButtonPress}
        >
          {secondaryButtonText}
        </ButtonLarge>
      </View>
    </VUBottomSheet>
  );
}
