import {View} from 'react-native';
import {namedImages} from '@/images/namedImages';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** In place of lessons that could not be fetched. */
export function NoLessons({onRetry}: {onRetry: () => void}) {
  const text = useText();
  const {common} = useTheme().colors;
  const isOffline = useAppSelector(uiSelectors.selectIsInternetReachable) === false;
  return (
    <View
      testID="AITutorLessonListScreen.NoLessons"
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        gap: spacing.md,
        padding: spacing.lg,
      }}
    >
      <ImageBase
        source={namedImages.NO_REVIEW}
        alt=""
        resizeMode="contain"
        style={{width: 160, height: 160}}
      />
      <VUText variant="title.sm" color={common[700]} style={{textAlign: 'center'}}>
        {text(isOffline ? 'txt_internet_required' : 'txt_something_wrong')}
      </VUText>
      <VUText variant="body.md.default" color={common[550]} style={{textAlign: 'center'}}>
        {text(isOffline ? 'modal_txt_internet_offline' : 'txt_desc_speaking_rate_limit')}
      </VUText>
      <ButtonLarge testID="AITutorLessonListScreen.Retry" onPress={onRetry}>
        {text('btt_retry')}
      </ButtonLarge>
    </View>
  );
}
