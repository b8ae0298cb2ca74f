import {View} from 'react-native';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon as iconSize, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type ItemWidgetActionProps = {
  icon: number;
  title: string;
  description: string;
  isWithButton: boolean;
  buttonText: string;
  onPress: () => void;
};

export function ItemWidgetAction({
  icon,
  title,
  description,
  isWithButton,
  buttonText,
  onPress,
}: ItemWidgetActionProps) {
  const {common} = useTheme().colors;
  return (
    <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.md}}>
      <ImageBase
        source={icon}
        alt="closed crate icon"
        style={{width: iconSize.xxxl, height: iconSize.xxxl}}
      />
      <View style={{flex: 1, alignItems: 'flex-start', gap: spacing.xs}}>
        <VUText variant="label.md" color={common[700]}>
          {title}
        </VUText>
        <VUText variant="body.sm.default" color={common[550]}>
          {description}
        </VUText>
        {isWithButton ? (
          <ButtonSmall
            testID="ItemWidgetAction.Button"
            onPress={onPress}
            style={{marginTop: spacing.sm}}
          >
            {buttonText}
          </ButtonSmall>
        ) : null}
      </View>
    </View>
  );
}
