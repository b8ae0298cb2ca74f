import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {formatClock} from '../session/sessionFigures';
import {useGrammarGymTimer} from './GrammarGymTimerProvider';
import {getTimerTone, getTimerToneColors} from './timerTone';

/** The time that is left. */
export function GrammarGymTimerPill() {
  const {colors} = useTheme();
  const {secondsLeft, totalSeconds} = useGrammarGymTimer();
  if (totalSeconds === null) return null;
  const {background, ink, ring} = getTimerToneColors(
    colors,
    getTimerTone(1 - secondsLeft / totalSeconds),
  );
  const clock = formatClock(secondsLeft);
  return (
    <View
      testID="GrammarGym.Timer"
      accessible
      accessibilityLabel={clock}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.sm,
        height: 36,
        paddingLeft: spacing.xs,
        paddingRight: spacing.base,
        borderRadius: radius.round,
        backgroundColor: background,
      }}
    >
      <View
        style={{
          width: 26,
          height: 26,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: radius.round,
          backgroundColor: ring,
        }}
      >
        <ImageBase
          source={ImageAssets.IC_TIME_OUTLINE_16}
          alt="time icon"
          tintColor={colors.common[50]}
          style={{width: icon.sm, height: icon.sm}}
        />
      </View>
      {/* Digits of one width keep the pill from trembling. */}
      <VUText variant="label.md" color={ink} style={{fontVariant: ['tabular-nums']}}>
        {clock}
      </VUText>
    </View>
  );
}
