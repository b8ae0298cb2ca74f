/*
 * Lays out the head of the practice: a pill with the title and the step counter, a button with
 * dots, and a progress bar below them. It holds no state; presses go to the two callbacks, which
 * the owner uses to open a panel. The counter and the bar both read stepsDone, so they move
 * together when a step is done.
 */
import {Pressable, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {ImageAssets} from '@/images/imageAssets';
import {IconButton} from '@/ui/buttons/IconButton';
import {ProgressBar} from '@/ui/feedback/ProgressBar';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {AITutorPracticeStepCounter} from './AITutorPracticeStepCounter';
import {getDonePercentage} from './steps';

type AITutorPracticeTopBarProps = {
  /**
   * Kept to one line. It takes the free width of the pill, so a long title is cut off rather than
   * pushing the counter out.
   */
  title: string | undefined;
  stepsDone: readonly boolean[];
  /**
   * Reaches only the step counter. The bar is filled from stepsDone alone, so completing the
   * practice doesn't change it by itself.
   */
  isCompleted: boolean;
  /**
   * Called by the whole pill, title and counter alike, which is why the counter has no press
   * handler of its own.
   */
  onOpenProgress: () => void;
  onOpenSettings: () => void;
};

/** What is being played, and how far it has come. */
export function AITutorPracticeTopBar({
  title,
  stepsDone,
  isCompleted,
  onOpenProgress,
  onOpenSettings,
}: AITutorPracticeTopBarProps) {
  const text = useText();
  // The bar adds the top inset to its own padding to stay clear of the status bar or a notch, so a
  // parent that already pads for it would double the space.
  const insets = useSafeAreaInsets();
  const {blueLight, common, neutralsLight} = useTheme().colors;
  return (
    <View style={{gap: spacing.sm, paddingTop: insets.top + spacing.sm}}>
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: spacing.xs,
          paddingLeft: spacing.md,
          paddingRight: spacing.sm,
        }}
      >
        <Pressable
          testID="AITutorPracticeScreen.TitlePill"
          accessibilityRole="button"
          onPress={onOpenProgress}
          style={({pressed}) => ({
            flex: 1,
            minHeight: icon.xxl,
            flexDirection: 'row',
            alignItems: 'center',
            gap: spacing.sm,
            paddingHorizontal: spacing.md,
            borderRadius: radius.round,
            backgroundColor: neutralsLight[100],
            opacity: pressed ? 0.5 : 1,
          })}
        >
          <VUText variant="label.lg" numberOfLines={1} color={common[700]} style={{flex: 1}}>
            {title}
          </VUText>
          <AITutorPracticeStepCounter stepsDone={stepsDone} isCompleted={isCompleted} />
        </Pressable>
        <IconButton
          testID="AITutorPracticeScreen.More"
          image={ImageAssets.THREE_DOTS}
          alt={text('btn_quit')}
          onPress={onOpenSettings}
          style={{borderRadius: radius.round, transform: [{rotate: '90deg'}]}}
        />
      </View>
      <ProgressBar
        testID="AITutorPracticeScreen.ProgressBar"
        completedPercentage={getDonePercentage(stepsDone)}
        colorBar={blueLight[500]}
      />
    </View>
  );
}
