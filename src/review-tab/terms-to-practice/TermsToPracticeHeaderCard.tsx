import {useState} from 'react';
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** How many words there are to practise; a tap explains which ones. */
export function TermsToPracticeHeaderCard({
  count,
  testID = 'TermsToPracticeHeaderCard',
}: {
  count: number;
  testID?: string;
}) {
  const text = useText();
  const {common, error, redLight} = useTheme().colors;
  const [isOpen, setIsOpen] = useState(false);
  const [before = '', after = ''] = text('txt_terms_to_practice_number').split('%d');
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={() => setIsOpen(!isOpen)}
      style={{
        gap: spacing.sm,
        marginBottom: spacing.md,
        paddingHorizontal: spacing.md,
        paddingVertical: spacing.base,
        borderRadius: radius.md,
        backgroundColor: redLight[50],
      }}
    >
      <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.md}}>
        <ImageBase
          source={ImageAssets.IC_MISTAKES}
          alt={`${before}${count}${after}`}
          style={{width: icon.xxl, height: icon.xxl}}
        />
        <VUText variant="label.md" color={common[700]} style={{flex: 1}}>
          {before}
          <VUText variant="label.md" color={error[500]}>
            {count}
          </VUText>
          {after}
        </VUText>
        <ImageBase
          source={ImageAssets.ICON_INFO_24_LIGHT}
          alt="info"
          style={{width: icon.md, height: icon.md}}
        />
      </View>
      {isOpen ? (
        <VUText variant="body.sm.default" color={common[700]}>
          {text('txt_terms_to_practice_info')}
        </VUText>
      ) : null}
    </PressableBase>
  );
}
