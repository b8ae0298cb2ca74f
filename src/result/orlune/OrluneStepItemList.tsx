import {type ImageSourcePropType, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {HighlightText} from './HighlightText';

const STEPS = [
  {step: '1', text: 'txt_orlune_redeem_step_1', rightImage: ImageAssets.CLICK_ROUNDED_ICON},
  {step: '2', text: 'txt_orlune_redeem_step_2', rightImage: ImageAssets.DOWNLOAD_ROUNDED_ICON},
  {
    step: '3',
    text: 'txt_orlune_redeem_step_3',
    rightImage: ImageAssets.FREE_ROUNDED_ICON,
    highlight: 'Free',
  },
] as const;

export function OrluneStepItemList() {
  const label = useText();
  return (
    <View style={{gap: spacing.sm, width: '100%'}}>
      {STEPS.map(({text, ...item}) => (
        <OrluneStepItem key={item.step} {...item} content={label(text)} />
      ))}
    </View>
  );
}

function OrluneStepItem({
  step,
  rightImage,
  content,
  highlight,
}: {
  step: string;
  rightImage: ImageSourcePropType;
  content: string;
  highlight?: string;
}) {
  const {common, secondary} = useTheme().colors;
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.base,
        width: '100%',
        paddingLeft: spacing.base,
        borderRadius: radius.md,
        backgroundColor: secondary[50],
        overflow: 'hidden',
      }}
    >
      <View
        style={{
          width: icon.lg,
          height: icon.lg,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: radius.round,
          backgroundColor: secondary[500],
        }}
      >
        <VUText variant="label.md" color={common[50]}>
          {step}
        </VUText>
      </View>
      <View style={{flex: 1, paddingVertical: spacing.sm}}>
        <HighlightText
          variant="body.sm.default"
          color={common[700]}
          content={content}
          highlight={highlight}
          baseTextStyle={{fontSize: 14}}
          highlightTextStyle={{color: secondary[500], fontSize: 18, fontWeight: '600'}}
        />
      </View>
      <ImageBase
        source={rightImage}
        alt={content}
        resizeMode="cover"
        style={{width: 72, height: 72, borderTopRightRadius: 16, borderBottomRightRadius: 16}}
      />
    </View>
  );
}
