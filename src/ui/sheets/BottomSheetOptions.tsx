import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import {ButtonLarge} from '../buttons/ButtonLarge';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';
import {VUBottomSheet} from './VUBottomSheet';

export type BottomSheetOptionsProps = {
  isOpen: boolean;
  onClose: () => void;
  title?: string;
  subtitle?: string;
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
};

const BOX = {width: '100%', alignItems: 'center'} as const;

/** A message with up to two buttons. The primary one leaves closing to the owner. */
export function BottomSheetOptions({
  isOpen,
  onClose,
  title,
  subtitle,
  content,
  children,
  primaryBtnText,
  secondaryBtnText,
  onPrimaryBtnPress,
  onSecondaryBtnPress,
  variant,
  preventDismiss,
  testID,
}: BottomSheetOptionsProps) {
  const {common, neutralsDark} = useTheme().colors;
  const isBasic = variant === 'basic';
  const isStatistics = testID === 'StatisticsModal';
  const align = {width: '100%', textAlign: isBasic ? 'left' : 'center'} as const;
  const block = {width: '100%', marginBottom: spacing.md} as const;
  const idOf = (element: string) => testID && `${testID}.${element}`;
  return (
    <VUBottomSheet
      isOpen={isOpen}
      onClose={onClose}
      preventDismiss={preventDismiss}
      testID={testID}
      backdropColor={isStatistics ? 'transparent' : undefined}
      contentStyle={{
        paddingTop: spacing.base,
        paddingHorizontal: isStatistics ? spacing.none : spacing.md,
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
              testID={idOf('Title')}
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
        {content ? (
          <View style={block}>
            <VUText
              variant={isBasic ? 'body.md.default' : 'body.lg.default'}
              color={common[700]}
              style={align}
              testID={idOf('Description')}
            >
              {content}
            </VUText>
          </View>
        ) : null}
        {children ? <View style={BOX}>{children}</View> : null}
      </ScrollView>
      <View style={BOX}>
        {primaryBtnText ? (
          <ButtonLarge
            variant="main"
            testID={idOf('PrimaryButton')}
            onPress={() => onPrimaryBtnPress?.()}
          >
            <VUText variant="label.lg" color={common[50]}>
              {primaryBtnText}
            </VUText>
          </ButtonLarge>
        ) : null}
        {secondaryBtnText ? (
          <ButtonLarge
            variant="default"
            testID={idOf('CancelButton')}
            onPress={() => {
              onSecondaryBtnPress?.();
              onClose();
            }}
          >
            <VUText variant="label.lg" color={neutralsDark[200]} style={{paddingTop: spacing.sm}}>
              {secondaryBtnText}
            </VUText>
          </ButtonLarge>
        ) : null}
      </View>
    </VUBottomSheet>
  );
}
