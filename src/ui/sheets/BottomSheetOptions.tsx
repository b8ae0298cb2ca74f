import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';
import {BottomSheetLarge} from './BottomSheetLarge';

export type BottomSheetOptionsProps = {
  isOpen: boolean;
  onClose: () => void;
  title?: string;
  subtitle?: string;
  /** Between the title and the content. */
  picture?: ReactNode;
  content?: string;
  children?: ReactNode;
  primaryBtnText?: string;
  secondaryBtnText?: string;
  onPrimaryBtnPress?: () => void;
  onSecondaryBtnPress?: () => void;
  /** "basic" is the compact look; any other value is the large one. */
  variant?: string;
  preventDismiss?: boolean;
  testID?: string;
  primaryTestID?: string;
  secondaryTestID?: string;
};

const BOX = {width: '100%', alignItems: 'center'} as const;

/** A question or a message with up to two buttons. The primary one leaves closing to the owner. */
export function BottomSheetOptions({
  isOpen,
  onClose,
  title,
  subtitle,
  picture,
  content,
  children,
  primaryBtnText,
  secondaryBtnText,
  onPrimaryBtnPress,
  onSecondaryBtnPress,
  variant,
  preventDismiss,
  testID,
  primaryTestID,
  secondaryTestID,
}: BottomSheetOptionsProps) {
  const {common} = useTheme().colors;
  const isBasic = variant === 'basic';
  const isStatistics = testID === 'StatisticsModal';
  const align = {width: '100%', textAlign: isBasic ? 'left' : 'center'} as const;
  const block = {...BOX, marginBottom: spacing.md};
  return (
    <BottomSheetLarge
      isOpen={isOpen}
      onClose={onClose}
      preventDismiss={preventDismiss}
      testID={testID}
      backdropColor={isStatistics ? 'transparent' : undefined}
      contentStyle={[{paddingTop: spacing.base}, isStatistics && {paddingHorizontal: spacing.none}]}
      primaryButtonText={primaryBtnText}
      primaryButtonTestID={primaryTestID ?? (testID && `${testID}.PrimaryButton`)}
      onClickPrimary={onPrimaryBtnPress}
      secondaryButtonText={secondaryBtnText}
      secondaryButtonTestID={secondaryTestID ?? (testID && `${testID}.CancelButton`)}
      onClickSecondary={() => {
        onSecondaryBtnPress?.();
        onClose();
      }}
    >
      <ScrollView
        bounces={false}
        style={{flexGrow: 0, flexShrink: 1, width: '100%'}}
        contentContainerStyle={BOX}
      >
        {title ? (
          <View style={block}>
            <VUText
              variant={isBasic ? 'title.sm' : 'title.md'}
              color={common[700]}
              style={align}
              accessibilityRole="header"
              testID={testID && `${testID}.Title`}
            >
              {title}
            </VUText>
          </View>
        ) : null}
        {subtitle ? (
          <View style={block}>
            <VUText variant="body.md.emphasized" color={common[700]}>
              {subtitle}
            </VUText>
          </View>
        ) : null}
        {picture ? <View style={block}>{picture}</View> : null}
        {content ? (
          <View style={block}>
            <VUText
              variant={isBasic ? 'body.md.default' : 'body.lg.default'}
              color={common[700]}
              style={align}
              testID={testID && `${testID}.Description`}
            >
              {content}
            </VUText>
          </View>
        ) : null}
        {children ? <View style={BOX}>{children}</View> : null}
      </ScrollView>
    </BottomSheetLarge>
  );
}
