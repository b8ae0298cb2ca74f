import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import {PressableBase} from '../buttons/PressableBase';
import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon, radius, spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';

type TopAppBarProps = {
  testID?: string;
  variant?: 'default' | 'custom' | 'softNotification';
  justifyContent?: ViewStyle['justifyContent'];
  leadingImage?: ImageSourcePropType;
  leadingImageStyle?: StyleProp<ImageStyle>;
  onBackBtnPress?: () => void;
  backButtonTestID?: string;
  backButtonAlt?: string;
  title?: string;
  trailingImage?: ImageSourcePropType;
  /** The action of the trailing picture and of the skip button. */
  onTrailingImagePress?: () => void;
  isAvatar?: boolean;
  setLoadingProfile?: (isLoading: boolean) => void;
  showSkipButton?: boolean;
  rightBtnText?: string;
  haveBottomBorder?: boolean;
  hasStandardNavHeight?: boolean;
};

const JUSTIFY = {
  default: 'flex-start',
  custom: 'space-between',
  softNotification: 'flex-end',
} as const;

const BACK_PICTURE = {
  width: icon.md,
  height: icon.md,
  marginRight: spacing.base,
  marginVertical: spacing.base,
};

/** The top bar of onboarding and full-screen flows. */
export function TopAppBar({
  testID,
  variant = 'default',
  justifyContent,
  leadingImage,
  leadingImageStyle,
  onBackBtnPress,
  backButtonTestID = 'TopAppBar.back',
  backButtonAlt = 'back button',
  title,
  trailingImage,
  onTrailingImagePress,
  isAvatar = false,
  setLoadingProfile,
  showSkipButton = false,
  rightBtnText = '',
  haveBottomBorder = false,
  hasStandardNavHeight = false,
}: TopAppBarProps) {
  const {background, common, primary} = useTheme().colors;
  const isSoft = variant === 'softNotification';
  const trailingSize = isAvatar ? icon.lg : icon.md;

  const renderBack = () => {
    if (!leadingImage) return null;
    if (isSoft) {
      // The title stays where it would be beside a back button.
      return (
        <View
          testID="TopAppBar.backPlaceholder"
          aria-hidden
          importantForAccessibility="no-hide-descendants"
          style={{opacity: 0, pointerEvents: 'none'}}
        >
          <PressableBase
            testID="TopAppBar.backPlaceholderPressable"
            disabled
            isFullWidth={false}
            style={{padding: 0, paddingHorizontal: 0, paddingVertical: 0}}
          >
            <ImageBase source={leadingImage} alt="" style={[BACK_PICTURE, leadingImageStyle]} />
          </PressableBase>
        </View>
      );
    }
    return (
      <PressableBase
        testID={backButtonTestID}
        accessibilityRole="button"
        accessibilityLabel={backButtonAlt}
        isFullWidth={false}
        hitSlop={spacing.sm}
        onPress={onBackBtnPress}
        style={{paddingHorizontal: 0, paddingVertical: 0}}
      >
        <ImageBase
          source={leadingImage}
          alt={backButtonAlt}
          style={[BACK_PICTURE, leadingImageStyle]}
        />
      </PressableBase>
    );
  };

  return (
    <View
      testID={testID}
      style={{
        width: '100%',
        alignItems: 'center',
        justifyContent: justifyContent ?? JUSTIFY[variant],
        borderBottomWidth: haveBottomBorder ? 1 : 0,
        borderBottomColor: background[100],
      }}
    >
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          alignSelf: 'stretch',
          marginHorizontal: spacing.md,
          minHeight: hasStandardNavHeight ? 56 : undefined,
        }}
      >
        {renderBack()}
        <View
          style={{
            flex: 1,
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'space-between',
            paddingRight: spacing.md,
          }}
        >
          {title ? (
            <VUText
              variant="title.sm"
              color={common[700]}
              accessibilityRole="header"
              style={{flexShrink: 1, paddingBottom: spacing.xs}}
            >
              {title}
            </VUText>
          ) : (
            <View />
          )}
          {trailingImage ? (
            <PressableBase
              testID={testID && `${testID}.ProfileIcon`}
              accessibilityRole="button"
              accessibilityLabel="trailing button"
              isFullWidth={false}
              onPress={onTrailingImagePress}
              style={{height: 48, justifyContent: 'center', borderRadius: radius.base}}
            >
              <ImageBase
                source={trailingImage}
                alt="trailing button"
                resizeMode="cover"
                onLoadEnd={() => setLoadingProfile?.(false)}
                style={{
                  width: trailingSize,
                  height: trailingSize,
                  borderRadius: isAvatar ? radius.round : 0,
                }}
              />
            </PressableBase>
          ) : null}
        </View>
        {showSkipButton || isSoft ? (
          <View testID="TopAppBar.SkipButton">
            <PressableBase
              testID="TopAppBar.SkipPressable"
              accessibilityRole="button"
              isFullWidth={false}
              hitSlop={spacing.sm}
              onPress={onTrailingImagePress}
              style={{paddingRight: spacing.xs, minHeight: 48, justifyContent: 'center'}}
            >
              <VUText variant="label.md" color={primary[500]}>
                {rightBtnText}
              </VUText>
            </PressableBase>
          </View>
        ) : null}
      </View>
    </View>
  );
}
