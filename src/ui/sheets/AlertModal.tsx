import {ScrollView, View} from 'react-native';
import {ButtonLarge} from '../buttons/ButtonLarge';
import {useTheme} from '../theme/theme';
import {radius, spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';
import {ModalBase} from './ModalBase';

type AlertModalProps = {
  isVisible: boolean;
  title?: string;
  message?: string;
  buttonText?: string;
  onButtonPress?: () => void;
  testID?: string;
};

/** A message in the middle of the screen, which only its button closes. */
export function AlertModal({
  isVisible,
  title,
  message,
  buttonText,
  onButtonPress,
  testID,
}: AlertModalProps) {
  const {alpha, common} = useTheme().colors;
  return (
    <ModalBase isOpen={isVisible} statusBarTranslucent>
      <View
        testID={testID}
        style={{
          flex: 1,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: alpha[50],
        }}
      >
        <View
          role="alertdialog"
          style={{
            width: '80%',
            maxHeight: '90%',
            gap: spacing.lg,
            backgroundColor: common[50],
            borderRadius: radius.lg,
            padding: spacing.lg,
          }}
        >
          <ScrollView
            bounces={false}
            style={{flexGrow: 0, flexShrink: 1}}
            contentContainerStyle={{gap: spacing.md}}
          >
            {title ? (
              <VUText
                variant="title.md"
                color={common[700]}
                accessibilityRole="header"
                style={{textAlign: 'center'}}
              >
                {title}
              </VUText>
            ) : null}
            <VUText variant="body.md.default" color={common[700]} style={{textAlign: 'center'}}>
              {message}
            </VUText>
          </ScrollView>
          <ButtonLarge testID={testID && `${testID}.primaryButton`} onPress={onButtonPress}>
            {buttonText}
          </ButtonLarge>
        </View>
      </View>
    </ModalBase>
  );
}
