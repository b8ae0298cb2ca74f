/*
 * Fills the screen with a picture, a message and a retry button when there are no lessons to list.
 */
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** In place of lessons that could not be fetched. */
export function NoLessons({isOffline, onRetry}: {isOffline: boolean; onRetry: () => void}) {
  const text = useText();
  const {common} = useTheme().colors;
  // Being offline has its own message, and any other failure gets the general one. The picture has
  // an empty alt text because the message below it already says what happened. The button only
  // calls back; the caller decides what a retry does.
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
        source={ImageAssets.NO_REVIEW}
        alt=""
        resizeMode="contain"
        style={{width: 160, height: 160}}
      />
      <VUText variant="label.lg" color={common[700]} style={{textAlign: 'center'}}>
        {text(isOffline ? 'modal_txt_internet_offline' : 'modal_error_message')}
      </VUText>
      <ButtonLarge testID="AITutorLessonListScreen.Retry" onPress={onRetry}>
        {text('btt_retry')}
      </ButtonLarge>
    </View>
  );
}
