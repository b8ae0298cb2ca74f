import {useState} from 'react';
import {
  type ImageSourcePropType,
  ScrollView,
  type StyleProp,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {VUButton} from '../buttons/VUButton';
import {VUCheckmarkInput} from '../inputs/VUCheckmarkInput';
import {ImageBase} from '../pictures/ImageBase';
import {VUImage} from '../pictures/VUImage';
import {appBoldFontFamily, dupleButtonWidth, fullButtonWidth} from '../theme/olderLayout';
import {useTheme} from '../theme/theme';
import {icon, radius, spacing} from '../theme/tokens';
import {VUPlainText} from '../typography/VUPlainText';
import {ModalBase} from './ModalBase';

type AlertModalProps = {
  isVisible: boolean;
  message?: string;
  buttonText?: string;
  /** Gets true, unless the learner ticked the box. */
  onButtonPress?: (isUnchecked: boolean) => void;
  title?: string;
  image?: ImageSourcePropType;
  secondaryButtonText?: string;
  onSecondaryButtonPress?: () => void;
  onClosePress?: () => void;
  checkmarkMessage?: string;
  testID?: string;
  customModalContainerStyle?: StyleProp<ViewStyle>;
  customModalViewStyle?: StyleProp<ViewStyle>;
  customTitleContainerStyle?: StyleProp<ViewStyle>;
  customTitleTextStyle?: StyleProp<TextStyle>;
  customTextContainerStyle?: StyleProp<ViewStyle>;
  customMessageTextStyle?: StyleProp<TextStyle>;
  customSecondaryButtonStyle?: ViewStyle;
  customPrimaryButtonStyle?: StyleProp<TextStyle>;
};

const TEXT_BOX = {
  borderRadius: radius.md,
  padding: spacing.md,
  marginTop: spacing.base,
  marginBottom: spacing.md,
};

/** A card in the middle of the screen that asks for an answer. */
export function AlertModal({
  isVisible,
  message,
  buttonText,
  onButtonPress,
  title,
  image,
  secondaryButtonText,
  onSecondaryButtonPress,
  onClosePress,
  checkmarkMessage,
  testID,
  customModalContainerStyle,
  customModalViewStyle,
  customTitleContainerStyle,
  customTitleTextStyle,
  customTextContainerStyle,
  customMessageTextStyle,
  customSecondaryButtonStyle,
  customPrimaryButtonStyle,
}: AlertModalProps) {
  const {alpha, background, common, primary} = useTheme().colors;
  const [isUnchecked, setUnchecked] = useState(true);
  const idOf = (element: string) => testID && `${testID}.${element}`;
  return (
    <ModalBase isOpen={isVisible} onClose={onSecondaryButtonPress} statusBarTranslucent>
      <View
        testID={testID}
        style={[
          {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: alpha[50]},
          customModalContainerStyle,
        ]}
      >
        <View
          role="alertdialog"
          style={[
            {
              width: '80%',
              maxHeight: '90%',
              backgroundColor: common[50],
              borderRadius: radius.xl,
              padding: spacing.lg,
              boxShadow: [
                {offsetX: 0, offsetY: 2, blurRadius: radius.xs, color: `${background[900]}40`},
              ],
            },
            customModalViewStyle,
          ]}
        >
          <ScrollView bounces={false} style={{flexGrow: 0, flexShrink: 1}}>
            {title ? (
              <View style={[TEXT_BOX, customTitleContainerStyle]}>
                <VUPlainText
                  accessibilityRole="header"
                  customStyle={[
                    {fontFamily: appBoldFontFamily, fontSize: 22, textAlign: 'center'},
                    customTitleTextStyle,
                  ]}
                >
                  {title}
                </VUPlainText>
              </View>
            ) : null}
            <VUImage
              image={image}
              alt="Alert modal illustration"
              resizeMode="contain"
              style={{alignSelf: 'center', maxWidth: '100%'}}
            />
            <View style={[TEXT_BOX, customTextContainerStyle]}>
              <VUPlainText
                customStyle={[
                  {fontSize: 15, fontWeight: '400', textAlign: 'center'},
                  customMessageTextStyle,
                ]}
              >
                {message}
              </VUPlainText>
            </View>
            {checkmarkMessage ? (
              <View style={{alignItems: 'center', marginBottom: spacing.lg}}>
                <VUCheckmarkInput
                  text={checkmarkMessage}
                  initialStatus={false}
                  onChangeSelection={setUnchecked}
                />
              </View>
            ) : null}
          </ScrollView>
          <View style={{flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm}}>
            {secondaryButtonText ? (
              <View style={{flexShrink: 1}}>
                <VUButton
                  testID={idOf('secondaryButton')}
                  onPress={onSecondaryButtonPress}
                  style={{
                    backgroundColor: common[50],
                    borderColor: primary[500],
                    borderRadius: radius.md,
                    width: dupleButtonWidth,
                    maxWidth: '100%',
                    ...customSecondaryButtonStyle,
                  }}
                >
                  {secondaryButtonText}
                </VUButton>
              </View>
            ) : null}
            <View style={{flexShrink: 1}}>
              <VUButton
                testID={idOf('primaryButton')}
                onPress={() => onButtonPress?.(isUnchecked)}
                textStyle={customPrimaryButtonStyle}
                style={{
                  borderColor: primary[500],
                  borderRadius: radius.md,
                  width: secondaryButtonText ? dupleButtonWidth : fullButtonWidth,
                  maxWidth: '100%',
                }}
              >
                {buttonText}
              </VUButton>
            </View>
          </View>
          {typeof onClosePress === 'function' ? (
            <TouchableOpacity
              testID={idOf('closeButton')}
              accessibilityRole="button"
              accessibilityLabel="Close modal"
              hitSlop={spacing.base}
              onPress={onClosePress}
              style={{position: 'absolute', left: 32, top: 24}}
            >
              <ImageBase
                source={ImageAssets.ICON_CLOSE}
                alt="Close modal"
                style={{width: icon.md, height: icon.md}}
              />
            </TouchableOpacity>
          ) : null}
        </View>
      </View>
    </ModalBase>
  );
}
