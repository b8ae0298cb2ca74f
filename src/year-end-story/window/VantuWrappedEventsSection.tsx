import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {vantuWrappedImages} from '@/images/vantuWrappedImages';
import {SectionHeader} from '@/motivation/SectionHeader';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {useIsVantuWrappedEligible} from './useIsVantuWrappedEligible';

/** The way to the story of the year on the profile. */
export function VantuWrappedEventsSection() {
  const text = useText();
  const navigation = useNavigation();
  const {common, neutralsLight} = useTheme().colors;
  if (!useIsVantuWrappedEligible()) return null;
  const title = text('txt_vantuwrapped_2026');
  return (
    <View testID="VantuWrappedEventsSection">
      <SectionHeader title={text('txt_events')} size="medium" />
      <View
        style={{
          flexDirection: 'row',
          gap: spacing.md,
          padding: spacing.md,
          borderWidth: 2,
          borderRadius: radius.md,
          borderColor: neutralsLight[200],
        }}
      >
        <ImageBase
          source={vantuWrappedImages.icVantuWrapped2026}
          alt={title}
          style={{width: icon.xxl, height: icon.xxl}}
        />
        <View style={{flex: 1, gap: spacing.xs}}>
          <VUText variant="label.md" color={common[700]}>
            {title}
          </VUText>
          <VUText variant="body.sm.default" color={common[550]}>
            {text('txt_desc_vantuwrapped_2026_widget')}
          </VUText>
          <ButtonSmall
            testID="VantuWrappedEventsSection.SeeHighlights"
            onPress={() =>
              navigation.navigate('vantu-wrapped-story', {entryPoint: 'profile_events'})
            }
            style={{
              alignSelf: 'flex-start',
              minWidth: 68,
              minHeight: 40,
              marginTop: spacing.sm,
              paddingVertical: spacing.sm,
            }}
          >
            {text('btn_see_highlights')}
          </ButtonSmall>
        </View>
      </View>
    </View>
  );
}
