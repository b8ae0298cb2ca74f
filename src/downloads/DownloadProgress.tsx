import {View} from 'react-native';
import {LOADING_ANIM_ORBIT_LINEAR, LOADING_ANIM_VANTU_BOOK} from '@/images/animations';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import {ProgressBarCompact} from '@/ui/feedback/ProgressBarCompact';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

const WIDTH = 272;
const BOOK = {width: WIDTH, height: 192};
const ORBIT = {width: WIDTH, height: WIDTH};
const BAR_WIDTH = 257;

/** What both download screens show while they work; only lessons are worth a percentage. */
export function DownloadProgress({
  isLessonRelated,
  progress,
}: {
  isLessonRelated: boolean;
  progress: number;
}) {
  const text = useText();
  const {common} = useTheme().colors;
  const label = isLessonRelated
    ? `${text('loading_txt_downloading')} ${progress}%`
    : text('txt_loading');
  return (
    <View
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        gap: spacing.md,
        paddingHorizontal: spacing.md,
      }}
    >
      <LottiePlayer
        key={String(isLessonRelated)}
        source={isLessonRelated ? LOADING_ANIM_VANTU_BOOK : LOADING_ANIM_ORBIT_LINEAR}
        autoPlay
        loop
        style={isLessonRelated ? BOOK : ORBIT}
      />
      <View style={{width: BAR_WIDTH}}>
        <ProgressBarCompact progress={progress} accessibilityLabel={label} />
      </View>
      <VUText variant="label.lg" color={common[700]} style={{textAlign: 'center'}}>
        {label}
      </VUText>
    </View>
  );
}
